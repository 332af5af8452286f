using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// One thing to wear while it is being drawn: the choices that follow from its name, and what it shows in each container
/// of the figure. The same name always gives the same drawing.
/// </summary>
public sealed class Item
{
    private readonly Dictionary<string, Action<SKCanvas>> parts = [];
    private readonly int number;
    private uint seed;

    public Item(string category, string name)
    {
        Category = category;
        Name = name;
        seed = Seed.Of(category + "/" + name);

        // Neighbouring numbers are neighbours in a shop, so they get different shapes; other names pick by chance.
        int digits = name.Length;
        while (digits > 0 && char.IsAsciiDigit(name[digits - 1]))
        {
            digits--;
        }

        bool plain = digits < name.Length && name.Length - digits < 7 && name[..digits].EndsWith(category, StringComparison.Ordinal);
        number = plain ? int.Parse(name.AsSpan(digits), System.Globalization.CultureInfo.InvariantCulture) : (int)(seed >> 8);
        Dress(SKColors.Gray);
    }

    public string Category { get; }

    public string Name { get; }

    public bool ForWomen => Name.Contains("GenF", StringComparison.Ordinal) || !Name.Contains("GenM", StringComparison.Ordinal);

    public bool ForMen => Name.Contains("GenM", StringComparison.Ordinal) || !Name.Contains("GenF", StringComparison.Ordinal);

    public SKColor Colour { get; private set; }

    /// <summary>The item's own cloth, and its pale accents: soles, collars, prints.</summary>
    public Ramp Cloth { get; private set; } = Ramp.Grey;

    public Ramp Accent { get; private set; } = Ramp.Pale;

    public IReadOnlyDictionary<string, Action<SKCanvas>> Parts => parts;

    /// <summary>Its cloth has a colour of the rack, which a player's dye may replace.</summary>
    public bool IsDyed { get; set; }

    /// <summary>Pictures a second of the pieces that move.</summary>
    public int Framerate { get; private set; }

    public void Dress(SKColor dye)
    {
        Colour = dye;
        Cloth = Ramp.Grey.Dyed(dye);
        Accent = Ramp.Pale.Dyed(dye);
    }

    /// <summary>A grey of a drawing in the item's colour. An iris is small and lies in white, so it gets a deeper one.</summary>
    public SKColor Dyed(SKColor grey) => Category == "Eye" ? Ramp.Deep(grey, Colour) : Ramp.Dye(grey, Colour);

    /// <summary>
    /// The shape has been in the shop before. What has colours of its own, such as white pearls, keeps them the first time only.
    /// </summary>
    public bool Again { get; set; }

    /// <summary>The shape among n: counts up with the number in the name.</summary>
    public int Shape(int n)
    {
        Again = number > n;
        return Count(n);
    }

    /// <summary>One of n: names that follow each other have different ones.</summary>
    public int Count(int n) => (int)((uint)(number - 1) % (uint)n);

    /// <summary>Colours of the shape's own, which give way to the item's when the shape comes again.</summary>
    public Ramp Own(Ramp own) => Again ? Cloth : own;

    /// <summary>The next free choice among n.</summary>
    public int Pick(int n)
    {
        seed ^= seed << 13;
        seed ^= seed >> 17;
        seed ^= seed << 5;
        return (int)(seed % (uint)n);
    }

    /// <summary>Draws something in a container, over what the item already has there.</summary>
    public void Put(string container, Action<SKCanvas> draw) =>
        parts[container] = parts.TryGetValue(container, out Action<SKCanvas>? below) ? below + draw : draw;

    /// <summary>Sews another item onto this one.</summary>
    public void Add(Item piece)
    {
        Framerate = Math.Max(Framerate, piece.Framerate);
        foreach ((string container, Action<SKCanvas> draw) in piece.parts)
        {
            // Only trousers that are worn as such have a piece that falls over the shoes.
            Put(Category == piece.Category ? container : container.Replace("Over", "", StringComparison.Ordinal), draw);
        }
    }

    /// <summary>Takes back what a container has, to be drawn in another way.</summary>
    public Action<SKCanvas> Take(string container) => parts.Remove(container, out Action<SKCanvas>? draw) ? draw : _ => { };

    /// <summary>Draws a piece that moves: its pictures are numbered, and the first one also stands for the piece itself.</summary>
    public void Animate(string container, int framerate, int frames, Action<SKCanvas, int> draw)
    {
        Framerate = framerate;
        Put(container, c => draw(c, 0));
        for (int i = 0; i < frames; i++)
        {
            int frame = i;
            Put($"{container}_{i}", c => draw(c, frame));
        }
    }
}
