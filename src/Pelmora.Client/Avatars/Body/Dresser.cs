using System.Diagnostics;

namespace Pelmora.Client;

/// <summary>
/// Loads clothes and puts them on a body. The look changes at once; the body changes in a single frame, when all files are loaded, so
/// nobody is seen half dressed. If several changes run at the same time, the last choice wins.
/// </summary>
/// <param name="wearer">Dressing ends with it, whoever has started the routine.</param>
/// <param name="dressed">Called for each category that was put on, to colour it.</param>
internal sealed class Dresser(Component wearer, Mannequin body, Action<string>? dressed)
{
    // The time for opening sheets in each frame, shared by everybody who is being dressed.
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
        TakeOffWhatLeaves();
    }

    /// <summary>Takes a category out of the look. It stays visible until its successors are loaded.</summary>
    public void Leave(string category)
    {
        if (Worn.Remove(category))
        {
            unfinished.Remove(category);
            leaving.Add(category);
        }
    }

    /// <summary>Calls <see cref="Leave"/> for everything that a new look doesn't contain.</summary>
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

    /// <summary>Merges a look into the worn one; the entries are shared.</summary>
    public void Choose(Look wanted)
    {
        foreach ((string category, string[] entry) in wanted)
        {
            Worn[category] = entry;
            unfinished.Add(category);
        }
    }

    /// <summary>Loads and shows what was chosen, including what is left from a call that was stopped.</summary>
    /// <param name="built">Gets the names of the pieces when they are on, one a frame.</param>
    public IEnumerator Dress(Action<string>? built)
    {
        AssetsManager assets = AssetsManager.instance;
        List<(string Category, string Item)> items =
            [.. Worn.Where(entry => unfinished.Contains(entry.Key)).Select(entry => (entry.Key, entry.Value[0]))];
        items.RemoveAll(item => !IsUsable(item.Category, item.Item));

        List<IEnumerator> instructions =
            [.. items.Where(item => IsComposite(item.Item))
                .Select(item => assets.loadWWWJSON("instr_" + item.Item, Address(item.Category, item.Item + "_Instr.json")))];
        yield return AssetsManager.SideBySide(wearer, instructions);
        List<ClothesPiece> pieces = [.. items.SelectMany(item => PiecesOf(item.Category, item.Item))];
        string[] textures = [.. pieces.Select(piece => piece.TextureKey)];
        assets.Claim(textures);
        try
        {
            yield return AssetsManager.SideBySide(
                wearer, [.. pieces.SelectMany(piece => piece.Loads(file => Address(piece.Category, file)))]);
            foreach (ClothesPiece piece in pieces)
            {
                if (IsFrameSpent())
                {
                    yield return null;
                }

                if (!wearer.IsAlive)
                {
                    yield break;
                }

                long begun = Stopwatch.GetTimestamp();
                piece.Open();
                spent += Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
            }
        }
        finally
        {
            assets.GiveUp(textures);
        }

        // Categories that were changed meanwhile are left to the later call.
        items.RemoveAll(item => !Worn.TryGetValue(item.Category, out string[]? entry) || entry[0] != item.Item);
        pieces.RemoveAll(piece => !items.Exists(item => item.Category == piece.Category));
        PutOn(items.Select(item => item.Category), pieces);
        for (int i = 0; built is not null && i < pieces.Count; i++)
        {
            built(pieces[i].Name);
            yield return null;
        }
    }

    /// <summary>Changes the clothes within one frame.</summary>
    private void PutOn(IEnumerable<string> categories, List<ClothesPiece> pieces)
    {
        foreach (string category in categories)
        {
            unfinished.Remove(category);
            body.Clear(category);
            foreach (ClothesPiece piece in pieces.Where(piece => piece.Category == category))
            {
                piece.PutOn(body);
            }

            dressed?.Invoke(category);
        }

        TakeOffWhatLeaves();
    }

    /// <summary>Takes off the old clothes, unless some of the new ones are still being loaded.</summary>
    private void TakeOffWhatLeaves()
    {
        if (leaving.Count == 0 || unfinished.Any(Worn.ContainsKey))
        {
            return;
        }

        foreach (string category in leaving.Where(category => !Worn.ContainsKey(category)))
        {
            body.Clear(category);
        }

        leaving.Clear();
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
        if (ContentNames.Check(category) && ContentNames.Check(item))
        {
            return true;
        }

        unfinished.Remove(category);
        body.Clear(category);
        return false;
    }

    private IEnumerable<ClothesPiece> PiecesOf(string category, string item)
    {
        if (!IsComposite(item))
        {
            return [new ClothesPiece(body.Plan.Kind, category, item) { PlaysOnce = item == "Rod" }];
        }

        if (AssetsManager.instance.getJSON("instr_" + item) is not { IsObject: true } parts)
        {
            Log.Warn($"no instructions for {item}");
            return [];
        }

        IEnumerable<string> names = parts.Names.Where(name => parts[name].TextOf("Type") is "Bones" or "Atlas" && ContentNames.Check(name));
        return names.Select(name => new ClothesPiece(body.Plan.Kind, category, name)
        {
            Container = parts[name].TextOf("Type") == "Bones" ? parts[name].TextOf("Part") : null,
            PlaysOnce = parts[name].TextOf("Loop") == "False",
            Waits = parts[name].TextOf("AutoStart") == "False",
        });
    }

    private string Address(string category, string file) => AssetsManager.Address($"//{body.Plan.Folder}//{category}//{file}");
}
