using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>
/// Keeps what has been drawn. Every file is drawn once for each build of the game, however many ask for it at a time.
/// </summary>
internal sealed class ContentStore
{
    private const string Draft = ".draft";

    /// <summary>A kept file ends with so many bytes of its hash. One that the disk has damaged is drawn again.</summary>
    private const int SealLength = 8;

    /// <summary>
    /// A name that no catalogue lists is drawn too, but anybody can make such names up. What somebody has, in an old home for instance,
    /// takes no place among them.
    /// </summary>
    private const int MostUnlistedKept = 300;
    private const int MostUnlistedDrawn = 1000;

    private static readonly Lazy<HashSet<string>> listed = new(static () => [.. DrawingOrder.Addresses.Select(NameOf), .. FileNames.All]);

    private readonly Lazy<int> unlistedAtStart;
    private readonly string folder;
    private readonly string date;
    private readonly Action<string> log;
    private readonly ConcurrentDictionary<string, Lazy<Task<byte[]?>>> drawings = new(StringComparer.Ordinal);
    private int wanted;
    private int unlistedDrawn;
    private volatile bool isFull;
    private bool hasToldFull;

    public ContentStore(string root, Action<string> log)
    {
        this.log = log;

        // The first game that signs in asks for the manifest.
        Task.Run(static () => listed.Value);
        string build = Fingerprint();
        folder = Path.Combine(root, build);
        unlistedAtStart = new(() =>
            new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Count(file => !IsListed(file.Name)));
        if (!Directory.Exists(folder))
        {
            Directory.CreateDirectory(folder);
            foreach (string old in Directory.GetDirectories(root).Where(d => d != folder))
            {
                TryDelete(old);
            }
        }

        // What a game was writing when it was killed.
        foreach (string draft in Directory.GetFiles(root, "*" + Draft))
        {
            Disk.TryDelete(draft);
        }

        // The day of the first drawing is noted, because a folder's own date changes with what is put into it.
        string note = Path.Combine(root, "date.txt");
        date = File.Exists(note) ? File.ReadAllText(note) : "";
        if (!date.EndsWith(build, StringComparison.Ordinal))
        {
            date = DateTime.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) + " " + build;
            File.WriteAllText(note, date);
        }
    }

    /// <summary>Tells whether somebody has a thing of that name.</summary>
    public Func<string, bool> IsOwned { private get; set; } = static _ => false;

    /// <summary>The file behind an address, drawn if need be; null when nobody draws it.</summary>
    public async Task<Stream?> Open(string address)
    {
        string path = PathOf(address);
        if (ReadKept(path) is { } kept)
        {
            return new MemoryStream(kept, writable: false);
        }

        Interlocked.Increment(ref wanted);
        try
        {
            return await Draw(address, path) is { } file ? new MemoryStream(file, writable: false) : null;
        }
        finally
        {
            Interlocked.Decrement(ref wanted);
        }
    }

    /// <summary>
    /// Size and version mark of every file by its name. The mark is the same for all files of a build: a client that fetched a
    /// file before its size was known here still finds its copy good the next time. Only what a shop season stands
    /// in for has a mark of its own.
    /// </summary>
    public byte[] Manifest(ShopSeason? season)
    {
        var list = new JsonObject();
        foreach (FileInfo file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            list[file.Name] = new JsonObject { ["size"] = file.Length - SealLength, ["date"] = date };
        }

        foreach (string name in listed.Value)
        {
            if (!list.ContainsKey(name))
            {
                list[name] = new JsonObject { ["size"] = 0, ["date"] = date };
            }
        }

        if (season is not null)
        {
            foreach (string address in ShopSeason.Addresses)
            {
                long size = list.Object(NameOf(season.Instead(address))).Number("size");
                list[NameOf(address)] = new JsonObject { ["size"] = size, ["date"] = date + " " + season.Suffix };
            }
        }

        return Json.WriteBytes(list);
    }

    /// <summary>
    /// Draws the known files in the background. It makes way while a client waits for one, and waits until one can be kept while the
    /// disk takes nothing.
    /// </summary>
    public async Task DrawAhead(CancellationToken stop)
    {
        bool hasDrawn = false;
        var options = new ParallelOptions
        {
            CancellationToken = stop, MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2),
        };
        await Parallel.ForEachAsync(DrawingOrder.Addresses, options, async (address, _) =>
        {
            while (Volatile.Read(ref wanted) > 0 || isFull)
            {
                await Task.Delay(isFull ? 1000 : 10, stop);
            }

            string path = PathOf(address);
            if (!File.Exists(path))
            {
                await Draw(address, path);
                hasDrawn = true;
            }
        });
        if (hasDrawn)
        {
            // Drawing took hundreds of megabytes that nobody needs any more.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        }
    }

    private async Task<byte[]?> Draw(string address, string path)
    {
        Lazy<Task<byte[]?>> drawing = drawings.GetOrAdd(address, _ => new(() => Task.Run(() => Make(address, path))));
        try
        {
            return await drawing.Value;
        }
        finally
        {
            drawings.TryRemove(new(address, drawing));
        }
    }

    private byte[]? Make(string address, string path)
    {
        if (ReadKept(path) is { } kept)
        {
            return kept;
        }

        string name = NameOf(address);
        bool isListed = IsListed(name)
            || (unlistedAtStart.Value + unlistedDrawn >= MostUnlistedKept && IsOwned(name[..name.IndexOf('.')]));
        if (!isListed && unlistedDrawn >= MostUnlistedDrawn)
        {
            return null;
        }

        try
        {
            if (ContentPack.Make(address) is { } file)
            {
                if (isListed || unlistedAtStart.Value + Interlocked.Increment(ref unlistedDrawn) <= MostUnlistedKept)
                {
                    Keep(path, file);
                }

                return file;
            }
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            // A slip in a table says itself where it is.
            log($"error in the drawing of {address}: {(failure is FormatException ? failure.Message : failure)}");
        }

        return null;
    }

    /// <summary>Throws away on a full disk what was kept: it can be drawn again. Tells whether there was anything.</summary>
    public bool GiveUpAll()
    {
        string[] kept = Disk.HasRoom(folder) ? [] : Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        Array.ForEach(kept, Disk.TryDelete);
        return kept.Length > 0;
    }

    /// <summary>Without room on the disk everything is drawn anew each time; the game goes on.</summary>
    private void Keep(string path, byte[] file)
    {
        if (!Disk.HasRoom(folder))
        {
            isFull = true;
            return;
        }

        string draft = Path.Combine(folder, "..", Path.GetRandomFileName() + Draft);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(draft, [.. file, .. Seal(file)]);
            Disk.Insist(() => File.Move(draft, path, overwrite: true));
            isFull = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            isFull = true;
            if (!Interlocked.Exchange(ref hasToldFull, true))
            {
                // Once is enough: on a disk that is almost full small files still find room in between.
                log("drawings can't be kept: " + failure.Message);
            }

            Disk.TryDelete(draft);
        }
    }

    private static byte[]? ReadKept(string path)
    {
        ReadOnlySpan<byte> kept = File.Exists(path) ? File.ReadAllBytes(path) : [];
        return kept.Length >= SealLength && kept.EndsWith(Seal(kept[..^SealLength])) ? kept[..^SealLength].ToArray() : null;
    }

    private static byte[] Seal(ReadOnlySpan<byte> file) => SHA256.HashData(file)[..SealLength];

    /// <summary>Some things have more files than the two that are listed.</summary>
    private static bool IsListed(string file) =>
        listed.Value.Contains(file) || listed.Value.Contains(FileNames.PictureOf(file[..file.IndexOf('.')]) + ".crn");

    private static string NameOf(string address) => address[(address.LastIndexOf('/') + 1)..];

    private string PathOf(string address) => Path.Combine(folder, address.Replace('/', Path.DirectorySeparatorChar));

    /// <summary>Changes with every build that could draw or write anything differently.</summary>
    private static string Fingerprint()
    {
        string builds = string.Join(' ', new[] { typeof(Artwork.Studio).Assembly, Assembly.GetExecutingAssembly() }
            .Select(a => a.ManifestModule.ModuleVersionId));
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(builds)))[..12];
    }

    private void TryDelete(string old)
    {
        try
        {
            Directory.Delete(old, recursive: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log("an older build's content stays: " + failure.Message);
        }
    }
}
