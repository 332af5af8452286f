using System.Diagnostics;

namespace Pelmora.Client;

/// <summary>
/// Fetches clothes and puts them on a body. What is worn is known at once; what is seen follows in one go when all files are there,
/// so nobody stands half dressed. However many changes run at a time, the body ends up in what was chosen last.
/// </summary>
/// <param name="folder">Where the clothes lie: "Clothes".</param>
/// <param name="kind">Keeps the cached files of people and pets apart.</param>
/// <param name="dressed">Called for each category that was put on, to colour it.</param>
internal sealed class Dresser(Mannequin body, string folder, string kind, Action<string>? dressed = null)
{
    // Opening sheets takes time, and a whole crowd may dress at once: so much of a frame is left to it.
    private const double MillisecondsPerFrame = 5;

    private static long openedIn;
    private static double spent;

    private readonly HashSet<string> unfinished = new(StringComparer.Ordinal);
    private readonly HashSet<string> leaving = new(StringComparer.Ordinal);

    /// <summary>The chosen clothes. They are seen as soon as their files are there.</summary>
    public Look Worn { get; set; } = [];

    /// <summary>Empties a category's slots at once.</summary>
    public void Remove(string category, bool fromLook)
    {
        if (fromLook)
        {
            Worn.Remove(category);
        }

        unfinished.Remove(category);
        body.Clear(category);
    }

    /// <summary>Takes a category out of the look; it stays to be seen until what follows it is there.</summary>
    public void Leave(string category)
    {
        if (Worn.Remove(category))
        {
            unfinished.Remove(category);
            leaving.Add(category);
        }
    }

    /// <summary>Leaves everything that a new look doesn't have in it.</summary>
    public void LeaveAllBut(Look wanted)
    {
        foreach (string category in Worn.Keys.ToArray())
        {
            if (!wanted.TryGetValue(category, out string[]? entry) || entry[0] != Worn[category][0])
            {
                Leave(category);
            }
        }
    }

    /// <summary>Enters a look into the worn one; the entries are shared.</summary>
    public void Choose(Look wanted)
    {
        foreach ((string category, string[] entry) in wanted)
        {
            Worn[category] = entry;
            unfinished.Add(category);
        }
    }

    /// <summary>Fetches and shows what was chosen, also what an earlier call was stopped over.</summary>
    /// <param name="built">Gets the name of each piece when it is on, one a frame.</param>
    public IEnumerator Dress(Action<string>? built)
    {
        AssetsManager assets = AssetsManager.instance;
        List<(string Category, string Item)> items = [.. Worn.Where(entry => unfinished.Contains(entry.Key)).Select(entry => (entry.Key, entry.Value[0]))];
        items.RemoveAll(item => !IsUsable(item.Category, item.Item));

        var loads = new List<IEnumerator>();
        foreach ((string category, string item) in items.Where(item => IsComposite(item.Item)))
        {
            loads.Add(assets.loadWWWJSON("instr_" + item, Address(category, item + "_Instr.json")));
        }

        if (loads.Count > 0)
        {
            yield return assets.parallelLoad(loads);
        }

        List<Piece> pieces = [.. items.SelectMany(item => PiecesOf(item.Category, item.Item))];
        foreach (Piece piece in pieces)
        {
            AddLoads(piece, loads);
        }

        yield return assets.parallelLoad(loads);

        foreach (Piece piece in pieces)
        {
            if (IsFrameSpent())
            {
                yield return null;
            }

            long begun = Stopwatch.GetTimestamp();
            piece.Open(assets, kind);
            spent += Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
        }

        foreach (string category in leaving)
        {
            if (!Worn.ContainsKey(category))
            {
                body.Clear(category);
            }
        }

        leaving.Clear();
        foreach ((string category, string item) in items)
        {
            // Somebody may have chosen another item meanwhile, which comes by its own call.
            if (!Worn.TryGetValue(category, out string[]? entry) || entry[0] != item)
            {
                continue;
            }

            unfinished.Remove(category);
            body.Clear(category);
            foreach (Piece piece in pieces.Where(piece => piece.Category == category))
            {
                piece.PutOn(body, assets, kind);
                if (built is not null)
                {
                    built(piece.Name);
                    yield return null;
                }
            }

            dressed?.Invoke(category);
        }
    }

    private static bool IsComposite(string item) => item.Contains("_Dragon", StringComparison.Ordinal);

    private static bool IsFrameSpent()
    {
        if (openedIn != Frame.Number)
        {
            openedIn = Frame.Number;
            spent = 0;
        }

        return spent >= MillisecondsPerFrame;
    }

    private bool IsUsable(string category, string item)
    {
        if (ContentNames.IsPlain(category) && ContentNames.IsPlain(item))
        {
            return true;
        }

        Log.Warn($"left out clothes with an odd name: {Plain(category)} {Plain(item)}");
        unfinished.Remove(category);
        body.Clear(category);
        return false;
    }

    /// <summary>Odd letters don't reach the log either.</summary>
    private static string Plain(string name) => new([.. name.Take(40).Select(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.' ? letter : '?')]);

    private IEnumerable<Piece> PiecesOf(string category, string item)
    {
        if (!IsComposite(item))
        {
            return [new Piece(category, item) { PlaysOnce = item == "Rod" }];
        }

        if (AssetsManager.instance.getJSON("instr_" + item) is not { IsObject: true } parts)
        {
            Log.Warn($"no instructions for {item}");
            return [];
        }

        return parts.Names.Where(name => ContentNames.IsPlain(name) && parts[name].TextOf("Type") is "Bones" or "Atlas").Select(name => new Piece(category, name)
        {
            Container = parts[name].TextOf("Type") == "Bones" ? parts[name].TextOf("Part") : null,
            PlaysOnce = parts[name].TextOf("Loop") == "False",
            Waits = parts[name].TextOf("AutoStart") == "False",
        });
    }

    private void AddLoads(Piece piece, List<IEnumerator> loads)
    {
        AssetsManager assets = AssetsManager.instance;
        loads.Add(assets.loadWWW2DTexture($"texture_{kind}_{piece.Name}", Address(piece.Category, piece.Name + ".crn")));
        if (piece.Container is null)
        {
            loads.Add(assets.loadWWWXML($"xml_{kind}_{piece.Name}", Address(piece.Category, piece.Name + ".xml")));
        }
        else
        {
            loads.Add(assets.loadWWWText($"json_{kind}_{piece.Name}", Address(piece.Category, piece.Name + ".json")));
            loads.Add(assets.loadWWWText($"atlas_{kind}_{piece.Name}", Address(piece.Category, piece.Name + ".atlas")));
        }
    }

    private string Address(string category, string file) => AssetsManager.Address($"//{folder}//{category}//{file}");

    /// <summary>One texture of an item: a sheet of cut-outs, or a thing with a skeleton of its own.</summary>
    private sealed class Piece(string category, string name)
    {
        private Atlas? atlas;
        private PuppetLimb? limb;

        public string Category => category;

        public string Name => name;

        /// <summary>Where a thing with a skeleton hangs; none for a sheet.</summary>
        public string? Container { get; init; }

        public bool PlaysOnce { get; init; }

        /// <summary>Its movement is started by the avatar's.</summary>
        public bool Waits { get; init; }

        public void Open(AssetsManager assets, string kind)
        {
            if (Container is null)
            {
                atlas = assets.ParseAtlas($"texture_{kind}_{name}", $"xml_{kind}_{name}");
                if (atlas?.List is null)
                {
                    Log.Warn($"Atlas atlas_{name} is empty");
                }

                return;
            }

            if (assets.getTexture($"texture_{kind}_{name}") is { } texture &&
                assets.getText($"json_{kind}_{name}") is { } bones &&
                assets.getText($"atlas_{kind}_{name}") is { } pictures &&
                SkeletonData.Read(bones, name) is { } data &&
                SkeletonAtlas.Read(pictures, texture, name) is { } cut)
            {
                limb = new PuppetLimb(new SkeletonPlayer(data), cut);
            }
            else
            {
                Log.Warn($"the thing {name} is incomplete");
            }
        }

        public void PutOn(Mannequin body, AssetsManager assets, string kind)
        {
            // Until somebody wears it, a sheet may be given back as unused.
            if (atlas is { Texture.IsAlive: false })
            {
                Open(assets, kind);
            }

            if (atlas?.List is { } list)
            {
                body.Show(category, atlas, list, PlaysOnce);
            }

            if (limb is not null)
            {
                if (!Waits)
                {
                    limb.Player.Play("0", !PlaysOnce);
                }

                body.Hang(category, Container!, limb);
            }
        }
    }
}
