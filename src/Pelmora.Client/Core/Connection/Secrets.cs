using System.Text.RegularExpressions;

namespace Pelmora.Client;

/// <summary>Removes signatures and tokens from texts that are logged or shown.</summary>
internal static partial class Secrets
{
    public static string Mask(string text) => Values().Replace(text, "$1...");

    // A network that refuses a request repeats its parameters as {"key": ..., "value": ...}.
    [GeneratedRegex("""("(?:sig|sig_server_generated|auth_key|access_token\w*)"\s*(?:,\s*"value"\s*)?:\s*")[^"]*""")]
    private static partial Regex Values();
}
