using System.Security.Cryptography;
using System.Text;

namespace Pelmora.Client;

/// <summary>Who this machine's player is: one secret, from which each network gets a token of its own.</summary>
internal static class LocalIdentity
{
    private static byte[]? secret;

    public static string Token(string network) => Convert.ToHexStringLower(
        HMACSHA256.HashData(secret ??= Take(), Encoding.UTF8.GetBytes($"{network} {GameSettings.Current.Player}")));

    /// <summary>Why a first secret can't be kept, or null. The account behind it would be lost with the run.</summary>
    public static string? Problem()
    {
        try
        {
            secret ??= Take();
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.Message;
        }
    }

    private static byte[] Take()
    {
        string file = Path.Combine(GameSettings.Current.DataFolder, "identity.key");
        if (File.Exists(file) && File.ReadAllBytes(file) is { Length: 32 } kept)
        {
            return kept;
        }

        byte[] made = RandomNumberGenerator.GetBytes(32);
        string draft = $"{file}.{Environment.ProcessId}";
        OwnerOnly.CreateFolder(GameSettings.Current.DataFolder);
        try
        {
            using (FileStream stream = OwnerOnly.CreateFile(draft))
            {
                stream.Write(made);

                // Whoever loses it in a power cut has lost the account.
                stream.Flush(flushToDisk: true);
            }

            // Another game may be starting for the first time too: both go by the secret that is there first.
            File.Move(draft, file, overwrite: File.Exists(file) && new FileInfo(file).Length != made.Length);
            return made;
        }
        catch (IOException) when (File.Exists(file))
        {
            return File.ReadAllBytes(file);
        }
        finally
        {
            File.Delete(draft);
        }
    }
}
