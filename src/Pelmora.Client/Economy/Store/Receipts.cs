using System.Security.Cryptography;
using System.Text;

namespace Pelmora.Client;

/// <summary>
/// The local store's unconfirmed purchases of one player, at most one for each product. They lie on the disk, so that none is lost
/// with the game; their tokens don't, but are signed anew from a purchase's number.
/// </summary>
internal sealed class Receipts
{
    private readonly DeviceStorage files = new(Path.Combine(GameSettings.Current.DataFolder, "purchases"));
    private readonly string buyer = GameManager.user_id;
    private readonly Json kept;

    public Receipts() =>
        kept = files.Read(buyer) is { } file && Json.TryParse(Encoding.UTF8.GetString(file), out Json? read) && read.IsObject
            ? read
            : Json.Object();

    public IReadOnlyList<string> Products => [.. kept.Names];

    public bool Has(string product) => kept.Has(product);

    public bool IsPaid(string product) => kept.Find(product)?.IntOf("paid") == 1;

    /// <summary>False when the disk doesn't take it: then there is no purchase.</summary>
    public bool Add(string product)
    {
        kept[product] = new Json { { "number", RandomNumberGenerator.GetHexString(32, lowercase: true) }, { "paid", 0 } };
        if (Save())
        {
            return true;
        }

        Remove(product);
        return false;
    }

    /// <summary>Gives the token that proves this purchase of this product by this player.</summary>
    public string Pay(string product)
    {
        if (!IsPaid(product))
        {
            kept[product]["paid"] = 1;
            Save();
        }

        string number = kept[product].TextOf("number");
        byte[] seal = HMACSHA256.HashData(
            Encoding.UTF8.GetBytes(GameSettings.Current.StoreKey), Encoding.UTF8.GetBytes($"{number} {buyer} {product}"));
        return $"{number}.{Convert.ToHexStringLower(seal)}";
    }

    public void Remove(string product)
    {
        if (kept.Remove(product))
        {
            Save();
        }
    }

    private bool Save() => files.Write(buyer, Encoding.UTF8.GetBytes(kept.Write()));
}
