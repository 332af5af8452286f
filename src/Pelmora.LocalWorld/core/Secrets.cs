using System.Security.Cryptography;

namespace Pelmora.LocalWorld;

/// <summary>Keys that a world makes once and keeps in files that only their owner can read.</summary>
internal static class Secrets
{
    public static byte[] Take(string folder, string name)
    {
        string path = Path.Combine(folder, name);
        for (int attempt = 0; ; attempt++)
        {
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: 32 } kept)
            {
                return kept;
            }

            string draft = path + "." + Environment.ProcessId;
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
            {
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            }

            using (var file = new FileStream(draft, options))
            {
                file.Write(RandomNumberGenerator.GetBytes(32));
            }

            try
            {
                // Another world may be starting in the same folder: the first one's key stays.
                File.Move(draft, path, overwrite: attempt > 0);
            }
            catch (IOException) when (attempt == 0)
            {
                File.Delete(draft);
            }
        }
    }
}
