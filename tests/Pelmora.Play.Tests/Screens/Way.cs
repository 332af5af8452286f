using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora.Play.Tests;

/// <summary>How a game's lines get to the world: the first way is its account's, on the second one players see each other.</summary>
internal sealed class Way(bool isMultiplayer)
{
    private const double Usual = 0.15;

    public static Way[] All { get; } = [new(false), new(true)];

    /// <summary>Whichever world there is now.</summary>
    public static WorldServer World { get; set; } = null!;

    /// <summary>How long a message takes, in seconds.</summary>
    public double Delay { get; private set; } = Usual;

    /// <summary>
    /// On a way that "hangs" nothing moves, and then everything at once. On one that "is-dead" all is lost and nobody notices. One that
    /// "is-shut" breaks every line. One that "stalls" is dead for the lines that are there, and new ones work.
    /// </summary>
    public string Mood { get; private set; } = "works";

    /// <summary>When it got into this mood.</summary>
    public double Since { get; private set; }

    public Doorstep Enter() => new(World, isMultiplayer);

    public void Become(string mood)
    {
        if (mood == "breaks" || Mood is "is-dead" or "stalls")
        {
            // A line on which something was lost never comes to life again.
            Line.BreakAll(this);
        }

        if (mood != "breaks")
        {
            (Mood, Delay) = mood == "drags" ? ("works", 1) : (mood, Usual);
            Since = Frame.Time;
        }
    }
}
