using System.Globalization;

namespace Pelmora.Client;

/// <summary>What the avatar wears, and in which colours.</summary>
public sealed partial class Player
{
    private static readonly Color grey = new(0.5f, 0.5f, 0.5f);
    private static readonly string[] bottoms = ["Pants", "Shorts", "SwimsuitBottom"];

    /// <summary>
    /// Dresses the avatar. The look is merged at once, when the routine starts: whoever asks for <see cref="Character.clothes"/> then gets
    /// the new one. The clothes appear when their files are there. The dictionary is changed and its entries are shared.
    /// </summary>
    /// <param name="deleteOldWeared">True: what the look doesn't have is taken off. False: it is put on over the rest.</param>
    /// <param name="rePrepareAnim">Starts the present movement again, with what belongs to it.</param>
    /// <param name="callback">Gets the name of each piece when it is on.</param>
    public IEnumerator Wear(Look clts, bool deleteOldWeared, bool rePrepareAnim, Action<string>? callback = null)
    {
        clts.Remove("Gender");
        clts.Remove("Price");
        if (deleteOldWeared)
        {
            Dresser.LeaveAllBut(clts);
        }

        correctClothes(clts);
        yield return Dresser.Dress(callback);
        if (IsAlive && rePrepareAnim && animState.Length > 0)
        {
            string current = animState;
            animState = "";
            play(current, looping);
        }
    }

    /// <summary>Takes off what can't be worn together with the new look, and merges that into the worn one.</summary>
    public void correctClothes(Look clts)
    {
        clts.Remove("Price");

        // Looks that were saved long ago may have two of them: the last one counts, as in the world.
        string? bottom = clts.Keys.LastOrDefault(bottoms.Contains);
        foreach (string other in bottom is null ? [] : bottoms.Except([bottom]))
        {
            clts.Remove(other);
            Leave(other);
        }

        if ((Wears("SelfTop") || Wears("SwimsuitFull")) && (Has("Top") || Has("SwimsuitTop")))
        {
            Leave("SelfTop", "SwimsuitFull");
            if (bottom is null)
            {
                AddDefault(clts, gender == "GenF" ? "Shorts" : "Pants");
            }
        }

        if ((Wears("SelfTop") || Wears("SwimsuitFull")) && bottom is not null)
        {
            Leave("SelfTop", "SwimsuitFull");
            AddDefault(clts, "Top");
        }

        if (Has("Top"))
        {
            Leave("SwimsuitTop");
        }

        if (Has("SwimsuitTop"))
        {
            Leave("Top");
        }

        if (Has("SelfTop") || Has("SwimsuitFull"))
        {
            Leave("SwimsuitFull", "SelfTop", "Top", "SwimsuitTop", "Pants", "Shorts", "SwimsuitBottom");
        }

        if (Has("Skates"))
        {
            Leave("Shoes");
        }

        if (Has("Shoes"))
        {
            Leave("Skates");
        }

        if (Has("Pants"))
        {
            Leave("Socks");
        }

        Dresser.Choose(clts);

        bool Has(string category) => clts.ContainsKey(category);

        bool Wears(string category) => m_clothes.ContainsKey(category);

        void Leave(params ReadOnlySpan<string> categories)
        {
            foreach (string category in categories)
            {
                Dresser.Leave(category);
            }
        }
    }

    /// <summary>Tints a category and remembers the tint in the look.</summary>
    public void SetColor(string category, Color color, bool useOverlay)
    {
        // Half grey is "no tint", so there the item keeps its own colour.
        float tone = color.ToHex() == grey.ToHex() ? 0 : Body.ToneOf(category);
        Body.Recolor(category, shift => shift with { Tint = color.WithAlpha(1), Overlay = useOverlay, Tone = tone });
        if (!m_clothes.TryGetValue(category, out string[]? entry))
        {
            return;
        }

        if (entry.Length < (useOverlay ? 3 : 2))
        {
            Array.Resize(ref entry, useOverlay ? 3 : 2);
            m_clothes[category] = entry;
        }

        entry[1] = color.ToHex();
        if (entry.Length > 2)
        {
            entry[2] = useOverlay ? "1" : "0";
        }
    }

    /// <summary>Sets "_Hue", "_Brightness", "_Contrast" or "_Saturation" of a category and remembers it in the look.</summary>
    public void SetPalitre(string category, float value, string field)
    {
        Body.Recolor(category, shift => Change(shift, field, value) with { Overlay = true });
        if (!m_clothes.TryGetValue(category, out string[]? entry))
        {
            return;
        }

        if (entry.Length < 7)
        {
            entry = [entry[0], entry.ElementAtOrDefault(1) ?? "0", "1", "0", "0", "1", "1"];
            m_clothes[category] = entry;
        }

        entry[2] = "1";
        if (PlaceOf(field) is > 0 and var place)
        {
            entry[place] = place == 3
                ? Digits((int)MathF.Round(value))
                : value.ToString("0.000", CultureInfo.InvariantCulture);
        }
    }

    public Color GetColor(string category) =>
        m_clothes.TryGetValue(category, out string[]? entry) && entry.Length > 1 ? Color.Parse(entry[1]) ?? grey : grey;

    public float GetPalitre(string category, string field) =>
        m_clothes.TryGetValue(category, out string[]? entry) && PlaceOf(field) is > 0 and var place && place < entry.Length
            ? Number(entry[place])
            : 0;

    private static int PlaceOf(string field) => field switch
    {
        "_Hue" => 3,
        "_Brightness" => 4,
        "_Contrast" => 5,
        "_Saturation" => 6,
        _ => 0,
    };

    private static ColorShift Change(ColorShift shift, string field, float value) => field switch
    {
        "_Hue" => shift with { Hue = value },
        "_Brightness" => shift with { Brightness = value },
        "_Contrast" => shift with { Contrast = value },
        "_Saturation" => shift with { Saturation = value },
        _ => shift,
    };

    /// <summary>Looks come from other players: invalid or extreme numbers count as 0.</summary>
    private static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && Math.Abs(value) <= 1000 ? value : 0;

    /// <summary>Adds the missing half of an outfit, top or trousers, from the default look of the gender.</summary>
    private void AddDefault(Look clts, string category)
    {
        string name = "Default" + gender;
        Json? look = State.Find(name) ?? AssetsManager.instance.getJSON(name);
        if (look?.Find(category) is { IsArray: true, Count: > 0 } entry)
        {
            clts[category] = [entry[0].Text, "0"];
        }
    }

    /// <summary>Applies the colours of the look to a category that was just put on.</summary>
    private void ApplyColors(string category)
    {
        string[] entry = m_clothes[category];
        bool overlay = entry.Length > 2 && entry[2] == "1";
        if (entry.Length > 1 && Color.Parse(entry[1]) is { } color)
        {
            SetColor(category, color, overlay);
        }

        if (overlay && entry.Length >= 7)
        {
            SetPalitre(category, Number(entry[3]), "_Hue");
            SetPalitre(category, Number(entry[4]), "_Brightness");
            SetPalitre(category, Number(entry[5]), "_Contrast");
            SetPalitre(category, Number(entry[6]), "_Saturation");
        }
    }
}
