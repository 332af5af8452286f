using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Pelmora.LocalWorld;

/// <summary>
/// Credits diamond packs. Nobody pays with real money here, but a token counts only if this machine's store has signed it for that
/// player and that product, and only once.
/// </summary>
internal sealed class Payments(World world, Envelope envelope, string storeKey)
{
    /// <summary>The store numbers its purchases with so many letters.</summary>
    private const int LongestNumber = 32;

    public const string Address = "/ssd/GP/Pelmora/payment.php";

    public async Task Serve(HttpContext context)
    {
        IFormCollection form = context.Request.HasFormContentType
            ? await context.Request.ReadFormAsync(context.RequestAborted)
            : FormCollection.Empty;
        string user = form["user_id"].ToString();
        if (!envelope.IsPaymentBy(form["platform"].ToString(), user, form["sig_server_generated"].ToString(), form["hash"].ToString()))
        {
            world.Log("refused a payment: wrong signature");
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        string product = form["productId"].ToString();
        string token = form["purchaseToken"].ToString();
        Account? buyer = IsFromStore(token, user, product) ? world.Run(() => Credit(user, product, token)) : null;

        // The answer makes the store forget the purchase, so the diamonds must be on the disk by then.
        bool isCredited = buyer is not null && world.Run(() => world.Accounts.IsSaved(buyer));
        await context.Response.WriteAsync(Json.Write(isCredited ? new JsonObject { ["productId"] = product } : []));
    }

    private Account? Credit(string user, string product, string token)
    {
        bool isSale = product.StartsWith("item_sale", StringComparison.Ordinal);
        if (world.Accounts.Find(user) is not { } account
            || Catalogue.Read(isSale ? "Shops/DiamondsPriceGPSale.json" : "Shops/DiamondsPriceGP.json")
                .Object(isSale ? "item" + product["item_sale".Length..] : product) is not { } pack)
        {
            return null;
        }

        // A token that was credited before is answered in the same way, so that the client can finish the purchase.
        if (account.Own.Section("payments").TryAdd(token.Split('.')[0], product))
        {
            account.Diamonds += pack.Number("diamonds") + pack.Number("bonus");
        }

        return account;
    }

    /// <summary>A token is the number of the purchase, a dot, and the store's seal.</summary>
    private bool IsFromStore(string token, string user, string product)
    {
        if (token.Split('.') is not [{ Length: <= LongestNumber } number, var seal])
        {
            return false;
        }

        byte[] expected = HMACSHA256.HashData(Encoding.UTF8.GetBytes(storeKey), Encoding.UTF8.GetBytes($"{number} {user} {product}"));
        return Secrets.Same(seal, Convert.ToHexStringLower(expected));
    }
}
