/*
 * Sells the products of the content on a sheet and keeps the receipts in the database. Buy shows
 * the till, and its button leads to Pay, which adds a receipt; Finish marks it, and until then
 * GetUnfinished gives it to this device again. Refusals and sales both go through `Serve`, so they
 * are logged, follow the orders and are answered in a later frame.
 */
#include "outside/local/LocalPurchases.h"

#include "outside/Secrets.h"
#include "outside/local/Database.h"
#include "outside/local/Serve.h"
#include "outside/local/Sheet.h"

namespace outside {

namespace {

struct Product {
    std::string name, price, currency = "EUR";
    Picture picture;
    FIELDS(name, picture, price, currency)
};

Product Find(const std::string& id) {
    Product product;
    FromJson(Content::Read("outside/Products")[id], product);
    return product;
}

// A price as the player's language writes it: "1,99".
std::string AmountOf(const Product& product) {
    std::string amount = product.price;
    const size_t point = amount.find('.');
    // A price without a point, such as "2", stays as it is.
    return point == amount.npos ? amount : amount.replace(point, 1, Sheet::translate("Decimal point"));
}

Receipt Pay(const std::string& product) {
    // RETURNING gives the new receipt's id in the same statement, so no second query has to look
    // for it.
    const auto rows = Database::Do("INSERT INTO receipts(device, product) VALUES(?, ?) RETURNING id",
                                   {Secrets::Get().DeviceId(), product});
    return {rows.at(0)[0], product};
}

}  // namespace

Price LocalPurchases::PriceOf(const std::string& id) {
    const Product product = Find(id);
    return {AmountOf(product), product.currency};
}

void LocalPurchases::Buy(const std::string& id, Answer<Receipt> answer) {
    // Copied into the lambdas below, because a button is pressed long after Buy has returned.
    // `what` is a mere view, but of a literal, which lives on.
    const Request request{"purchases.Buy", id, true};
    const Product product = Find(id);
    const auto refuse = [=, this](const Outcome& why) {
        Serve(this, request, answer, [=] { return std::tuple(why, Receipt{}); });
    };
    if (product.price.empty()) return refuse(Outcome::Failed("this isn't sold"));
    if (IsOffline()) return refuse({});  // `Serve` says why

    Sheet& till =
        Sheet::Show("outside/Till", {this, [=, this](const std::string& button) {
                                         // The "Cancel" of a sheet that was destroyed ends here
                                         // too.
                                         if (button != "Buy") return refuse({kCancelled, "cancelled"});
                                         // Pay runs inside `Serve`: with "fail" ordered no receipt
                                         // is written, while with "lost" it is written although
                                         // the answer fails, and GetUnfinished finds it later.
                                         Serve(this, request, answer, [=] { return std::tuple(Outcome{}, Pay(id)); });
                                     }});
    till.Say("Page/Panel/Name", product.name);
    till.Say("Page/Panel/Price", AmountOf(product) + " " + product.currency);
    // A till without a place for the picture works as well.
    if (auto* picture = till.object.Child("Page/Panel/Picture")) picture->Get<Image>()->picture = product.picture;
}

void LocalPurchases::Finish(const Receipt& receipt) {
    NoteRequest({"purchases.Finish", receipt.product});
    try {
        Database::Do("UPDATE receipts SET isFinished = 1 WHERE id = ?", {receipt.id});
    } catch (const std::exception& trouble) {
        LogError(trouble.what());  // the receipt comes back when the next board begins
    }
}

void LocalPurchases::GetUnfinished(Answer<std::vector<Receipt>> answer) {
    Serve(this, {"purchases.GetUnfinished", {}, true}, answer, [] {
        std::vector<Receipt> receipts;
        for (const auto& row : Database::Do("SELECT id, product FROM receipts WHERE device = ? AND isFinished = 0 "
                                            "ORDER BY rowid",
                                            {Secrets::Get().DeviceId()}))
            receipts.push_back({row[0], row[1]});
        return std::tuple(Outcome{}, receipts);
    });
}

}  // namespace outside
