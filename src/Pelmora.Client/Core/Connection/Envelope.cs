namespace Pelmora.Client;

/// <summary>Wraps a message with its signature, which is computed over exactly the text that is sent.</summary>
internal static class Envelope
{
    public static string Seal(Json message, Json sender, string network, string salt)
    {
        string data = message.Write();
        string? key = SigningMember(network, sender);
        return new Json
        {
            { "data", data },
            { "hash", key is null ? "none" : GameManager.Md5Sum($"{data}_{sender[key].Text}_{salt}") },
            { "queryvars", sender },
        }.Write();
    }

    /// <summary>Launch parameters bring a signing key of their own; without one the server's signature is used.</summary>
    private static string? SigningMember(string network, Json sender)
    {
        string? own = network switch
        {
            "vk" => "auth_key",
            "ok" => "sig",
            _ => null,
        };
        if (own is not null && sender.Has(own))
        {
            return own;
        }

        return network is "vk" or "ok" or "gp" or "fb" && sender.Has("sig_server_generated") ? "sig_server_generated" : null;
    }
}
