using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace Pelmora.LocalWorld;

/// <summary>
/// Credits diamond packs. Nobody pays with real money here: the token of a purchase is believed, but only from the player whom it
/// names, and only once.
/// </summary>
internal sealed partial class Payments(World world, Envelope envelope)
{
    public const string Address = "/ssd/GP/Pelmora/payment.php";

    public async Task Serve(HttpContext context)
    {
        IFormCollection form = context.Request.HasFormContentType ? await context.Request.ReadFormAsync(context.RequestAborted) : FormCollection.Empty;
        string user = form["user_id"].ToString();
        if (!envelope.IsPaymentBy(form["platform"].ToString(), user, form["sig_server_generated"].ToString(), form["hash"].ToString()))
        {
            world.Log("refused a payment: wrong signature");
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        string product = form["productId"].ToString();
        bool isCredited = world.Run(() => Credit(user, product, form["purchaseToken"].ToString()));
        await context.Response.WriteAsync(Json.Write(isCredited ? new JsonObject { ["productId"] = product } : []));
    }

    private bool Credit(string user, string product, string token)
    {
        bool isSale = product.StartsWith("item_sale", StringComparison.Ordinal);
        if (world.Accounts.Find(user) is not { } account || !Token().IsMatch(token)
            || Catalogue.Read(isSale ? "Shops/DiamondsPriceGPSale.json" : "Shops/DiamondsPriceGP.json")
                .Object(isSale ? "item" + product["item_sale".Length..] : product) is not { } pack)
        {
            return false;
        }

        // A token that was credited before is answered in the same way, so that the client can finish the purchase.
        if (!world.Accounts.All.Any(a => a.Own.Object("payments")?.ContainsKey(token) == true))
        {
            account.Own.Section("payments")[token] = product;
            account.Diamonds += pack.Number("diamonds") + pack.Number("bonus");
            account.Changed = true;
        }

        return true;
    }

    [GeneratedRegex(@"^[A-Za-z0-9._\-]{8,200}\z")]
    private static partial Regex Token();
}
