using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Pelmora.Client;

/// <summary>
/// Downloads into the cache. A file that is unchanged according to the manifest isn't requested. Textures, lists and sounds that are
/// requested twice at the same time are fetched once.
/// </summary>
public sealed partial class AssetsManager
{
    private const int MostTries = 4;
    private const double PauseBetweenTries = 2;

    /// <summary>The checksum's name in the side file, which otherwise holds the manifest's entry.</summary>
    private const string SumName = "sum";

    private static readonly (string, string)[] uncached =
        [("cache-control", "max-age=0"), ("expires", "Tue, 01 Jan 1980 1:00:00 GMT"), ("pragma", "no-cache")];

    private readonly Dictionary<string, Routine> inLoadingProcess = new(StringComparer.Ordinal);

    // The address from which each key was downloaded in this run. The manifest may lack the size of files that weren't drawn yet.
    private readonly Dictionary<string, string> fetched = new(StringComparer.Ordinal);

    // The keys whose last download was given up, though the server hasn't said that there is no such file.
    private readonly HashSet<string> overdue = new(StringComparer.Ordinal);

    // The addresses of what not every server has: true once this one has said that it doesn't.
    private readonly Dictionary<string, bool> dispensable = new(StringComparer.Ordinal);

    // The manifest entry with which the file of each key was compared and found valid.
    private readonly Dictionary<string, Json> compared = new(StringComparer.Ordinal);

    // The addresses of postponed preloads by key, until the key is first read.
    private readonly Dictionary<string, string> putOff = new(StringComparer.Ordinal);

    /// <summary>
    /// Downloads synchronously. When set, preloads are postponed until their key is read: the stage doesn't need the sheets of a hundred
    /// windows that it doesn't show.
    /// </summary>
    internal static Func<string, byte[]?>? FetchAtOnce { get; set; }

    /// <summary>A file is being downloaded or unpacked.</summary>
    internal bool IsLoading => WebRequest.Running > 0 || unpacking.Values.Any(static task => !task.IsCompleted);

    /// <summary>The manifest: file name to {"size", "date"}. Empty until it has been fetched.</summary>
    public Json cacheControl { get; private set; } = Json.Object();

    /// <summary>The last request failed because the content server's certificate was rejected.</summary>
    public bool IsUntrusted { get; private set; }

    public IEnumerator loadWWW2DTexture(string name, string url)
    {
        yield return FetchTexture(name, url);
        yield return UnpackAside(name);
    }

    public IEnumerator loadWWWXML(string name, string url) => Join(name, Download("loadWWWXML", "xml", name, url));

    public IEnumerator loadWWWAudio(string name, string url) => Join(name, Download("loadWWWAudio", "audio", name, url));

    public IEnumerator loadWWWJSON(string name, string url) => Download("loadWWWJSON", "json", name, url);

    public IEnumerator loadWWWText(string name, string url) => Download("loadWWWText", "text", name, url);

    /// <summary>A catalogue of the content server: <c>LoadJson("PetShop", "//Shops//PetShop.json")</c>.</summary>
    public IEnumerator LoadJson(string name, string file) => loadWWWJSON(name, Address(file));

    /// <summary>Both files of a sheet, under its usual keys: <c>LoadSheet("Gears", "//GUIElements//GearsAtlas")</c>.</summary>
    public IEnumerator LoadSheet(string name, string file) => LoadSheet(name + "Texture", name + "Xml", file);

    /// <summary>Not every server has this sheet. One that lacks it is asked once, and the log doesn't complain.</summary>
    internal void CanDoWithout(string file)
    {
        dispensable.TryAdd(Address(file + ".crn"), false);
        dispensable.TryAdd(Address(file + ".xml"), false);
    }

    /// <summary>
    /// Loads both files of a sheet under the given keys. It takes at least one frame, and only one if both are in the cache and unpacked.
    /// </summary>
    internal IEnumerator LoadSheet(string textureKey, string listKey, string file)
    {
        (string texture, string list) = (Address(file + ".crn"), Address(file + ".xml"));
        if (IsCurrent(textureKey, texture) && IsCurrent(listKey, list))
        {
            BeginUnpacking(textureKey);
            yield return null;
            yield return UnpackAside(textureKey);
        }
        else
        {
            yield return parallelLoad([loadWWW2DTexture(textureKey, texture), loadWWWXML(listKey, list)]);
        }
    }

    /// <summary>Fetches the manifest. Without one everything is downloaded anew.</summary>
    public IEnumerator loadWWWCacheControl(string url)
    {
        Log.Info("Load CacheControl");
        for (int attempt = 1; attempt <= MostTries; attempt++)
        {
            using (WebRequest request = WebRequest.Get(url, uncached))
            {
                yield return Finish(request, timeoutSeconds: 30, static part => Main.loading.Alive()?.setProgress((part / 10) + 0.03));
                if (request is { IsDone: true, Error: null } && Json.TryParse(request.Text, out Json? manifest) && manifest.IsObject)
                {
                    Log.Info("successfullyLoaded CacheControl");
                    cacheControl = manifest;
                    yield return null;
                    yield break;
                }

                Log.Warn($"loadWWWCacheControl Failed {url}: {CauseOf(request)}");
            }

            Log.Warn($"Try reload CacheControl, attempt № {attempt}");
            yield return Wait.Seconds(PauseBetweenTries);
        }
    }

    /// <summary>Runs routines side by side and ends when all have ended, or when the time is over. Empties the list.</summary>
    public IEnumerator parallelLoad(List<IEnumerator> loads, double atMostSeconds = double.PositiveInfinity) =>
        SideBySide(this, loads, atMostSeconds);

    /// <summary>Runs routines side by side. What still runs ends with the given component, and with whoever waits here.</summary>
    internal static IEnumerator SideBySide(Component owner, List<IEnumerator> loads, double atMostSeconds = double.PositiveInfinity)
    {
        Routine[] running = [.. loads.ToArray().Select(owner.StartRoutine)];
        loads.Clear();
        try
        {
            yield return Wait.Until(() => Array.TrueForAll(running, static load => load.IsDone), atMostSeconds);
        }
        finally
        {
            Array.ForEach(running, static load => load.Stop());
        }
    }

    /// <summary>Downloads a texture's file into the cache without unpacking it.</summary>
    internal IEnumerator FetchTexture(string name, string url) => Join(name, Download("loadWWW2DTexture", "texture", name, url));

    /// <summary>Does the cache hold the file in the version that the manifest names?</summary>
    public bool IsCurrent(string name, string url)
    {
        if (cacheControl.Find(FileName(url)) is not { } entry)
        {
            return false;
        }

        long length = storage.LengthOf(name);
        if (length < 0)
        {
            return false;
        }

        if (fetched.TryGetValue(name, out string? from))
        {
            return from == url;
        }

        if (compared.GetValueOrDefault(name) == entry)
        {
            return true;
        }

        if (new Json(length).Text != entry.TextOf("size") || storage.Read(name + SideFile) is not { } side
            || !Json.TryParse(Decode(side), out Json? kept) || !kept.Has("date") || kept.TextOf("date") != entry.TextOf("date"))
        {
            return false;
        }

        if (kept.Has(SumName) && (storage.Read(name) is not { } file || kept.TextOf(SumName) != Sum(file)))
        {
            Log.Warn($"the file {name} is damaged and is fetched again");
            return false;
        }

        compared[name] = entry;
        return true;
    }

    /// <summary>
    /// Is it worth asking for a file again? It is still on its way, or the last download found no connection, or a server in trouble.
    /// What the server doesn't have won't come later, either.
    /// </summary>
    public bool MayComeLater(string name) => overdue.Contains(name) || inLoadingProcess.GetValueOrDefault(name) is { IsDone: false };

    /// <summary>Does the manifest name the file in another version than the cache holds?</summary>
    public bool IsOutdated(string name, string url) => cacheControl.Has(FileName(url)) && !IsCurrent(name, url);

    /// <summary>
    /// Ends all running downloads of textures, lists and sounds. Whoever waits for them goes on with what the cache holds.
    /// </summary>
    public void StopLoadingAllProcessess()
    {
        foreach ((string key, Routine task) in inLoadingProcess.ToArray())
        {
            if (task.IsRunning)
            {
                task.Stop();
                inLoadingProcess.Remove(key);
            }
        }
    }

    public void clearInProgress()
    {
        foreach ((string key, Routine task) in inLoadingProcess.ToArray())
        {
            if (task.IsDone)
            {
                inLoadingProcess.Remove(key);
            }
        }
    }

    /// <summary>Postpones a preload until its key is read. False where <see cref="FetchAtOnce"/> isn't set.</summary>
    internal bool PutOff(string key, string url)
    {
        if (FetchAtOnce is not null)
        {
            putOff[key] = url;
        }

        return FetchAtOnce is not null;
    }

    private void CatchUp(string key)
    {
        if (putOff.Remove(key, out string? url) && !IsCurrent(key, url) && FetchAtOnce?.Invoke(url) is { } file)
        {
            Keep(key, url, file);
        }
    }

    private static string FileName(string url) => url[(url.LastIndexOf('/') + 1)..];

    /// <summary>Waits for the running download of a key, or starts this one.</summary>
    private IEnumerator Join(string key, IEnumerator download)
    {
        if (!inLoadingProcess.TryGetValue(key, out Routine? task) || task.IsDone)
        {
            inLoadingProcess[key] = task = Routines.StartTask(download);
        }

        yield return task;
    }

    private IEnumerator Download(string load, string kind, string key, string url)
    {
        overdue.Remove(key);
        if (IsCurrent(key, url) || dispensable.GetValueOrDefault(url))
        {
            yield break;
        }

        if (url.Contains("..", StringComparison.Ordinal))
        {
            Log.Warn($"{load} refuses the address of {key}");
            yield break;
        }

        for (int attempt = 1; attempt <= MostTries; attempt++)
        {
            using (WebRequest request = WebRequest.Get(url, uncached))
            {
                yield return Finish(request, timeoutSeconds: 10);
                if (request.Status == 404)
                {
                    if (dispensable.ContainsKey(url))
                    {
                        dispensable[url] = true;
                    }
                    else
                    {
                        Log.Warn($"{load} not found {url}");
                    }

                    yield break;
                }

                if (request is { IsDone: true, Error: null })
                {
                    Keep(key, url, request.Body);
                    yield return null;
                    yield break;
                }

                Log.Warn($"{load} Failed {url}: {CauseOf(request)}");
            }

            Log.Warn($"Try reload {kind}, attempt № {attempt}");
            yield return Wait.Seconds(PauseBetweenTries);
        }

        overdue.Add(key);
    }

    /// <summary>Waits for a request. It fails after so many seconds without a byte.</summary>
    private IEnumerator Finish(WebRequest request, double timeoutSeconds, Action<float>? showProgress = null)
    {
        int seen = 0;
        for (double still = 0; !request.IsDone && still < timeoutSeconds; still += Frame.Delta)
        {
            yield return null;
            showProgress?.Invoke(request.Progress);
            if (request.Received != seen)
            {
                seen = request.Received;
                still = 0;
            }
        }

        IsUntrusted = request is { IsDone: true, IsUntrusted: true };
    }

    private static string CauseOf(WebRequest request) => request.IsDone ? request.Error ?? "the answer can't be read" : "nothing comes";

    private void Keep(string key, string url, byte[] body)
    {
        unpacking.Remove(key);
        audio.Remove(key);
        storage.Write(key, body);
        if (cacheControl.Find(FileName(url)) is { } entry)
        {
            Json side = entry.Clone();
            side[SumName] = Sum(body);
            storage.Write(key + SideFile, Encoding.UTF8.GetBytes(side.Write()));
            fetched[key] = url;
        }
    }

    /// <summary>A checksum, to find files that a faulty disk has changed.</summary>
    private static string Sum(ReadOnlySpan<byte> file)
    {
        ReadOnlySpan<ulong> words = MemoryMarshal.Cast<byte, ulong>(file);
        uint sum = 0;
        foreach (ulong word in words)
        {
            sum = BitOperations.Crc32C(sum, word);
        }

        foreach (byte rest in file[(words.Length * sizeof(ulong))..])
        {
            sum = BitOperations.Crc32C(sum, rest);
        }

        return sum.ToString("x8", CultureInfo.InvariantCulture);
    }
}
