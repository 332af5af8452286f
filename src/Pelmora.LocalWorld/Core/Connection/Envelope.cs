using System.Security.Cryptography;
using System.Text;

namespace Pelmora.LocalWorld;

/// <summary>
/// Checks who sent a message. A client signs the message's text with its signature and the salt; the signature itself is made
/// here from the player's id, so it stays valid when the world starts again.
/// </summary>
internal sealed class Envelope(string salt, byte[] secret)
{
    /// <summary>A checked message. Without a user id it comes from somebody who hasn't signed in yet and holds the token.</summary>
    public sealed record Letter(JsonObject Message, string UserId, string Token);

    public string SignatureFor(string userId) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(userId)));

    /// <summary>The letter in an envelope, or null with the reason why it is refused.</summary>
    public Letter? Open(string text, out string refusal)
    {
        refusal = "";
        JsonObject? envelope = Json.Parse(text);
        JsonObject? sender = envelope.Member("queryvars") as JsonObject;
        string data = envelope.Text("data");
        if (sender is null || data.Length == 0 || Json.Parse(data) is not { } message)
        {
            refusal = "not an envelope";
            return null;
        }

        string userId = sender.Text("logged_user_id");
        if (userId.Length > 0)
        {
            string signature = sender.Text("sig_server_generated");
            if (Secrets.Same(signature, SignatureFor(userId)) && Secrets.Same(envelope.Text("hash"), Hash(data, signature)))
            {
                return new Letter(message, userId, "");
            }

            refusal = "wrong signature";
            return null;
        }

        string token = sender.Text("access_token_verification");
        if (token.Length > 0)
        {
            return new Letter(message, "", token);
        }

        // Launched with the parameters of a network's page: the page's key signs until the world's own signature takes over.
        string key = sender.Text("auth_key");
        if (key.Length > 0 && Secrets.Same(envelope.Text("hash"), Hash(data, key)))
        {
            return new Letter(message, "", sender.Text("viewer_id") + " " + key);
        }

        refusal = "no sender";
        return null;
    }

    /// <summary>The hash that a payment carries in place of an envelope.</summary>
    public bool IsPaymentBy(string platform, string userId, string signature, string hash) =>
        Secrets.Same(signature, SignatureFor(userId)) && Secrets.Same(hash, Hash(platform, signature));

    private string Hash(string data, string signature) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(data + "_" + signature + "_" + salt)));
}
