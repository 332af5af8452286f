namespace Pelmora.Client;

/// <summary>A holiday place that everybody has for themselves: nobody else is shown, and the taps are a click manager's.</summary>
public abstract class SoloScene : LocationScene
{
    private const float TileWidth = 10.24f;

    protected abstract GridPoint Entrance { get; }

    /// <summary>A background in rows of two tiles, the upper row first.</summary>
    protected static Decoration[] Tiles(string key, string file, params float[] rowHeights) =>
    [
        .. Enumerable.Range(1, rowHeights.Length * 2).Select(n =>
            new Decoration($"Bkg{n}", $"{key}Bkg{n}", $"{file}-{n}", $"{n}.png", new((n - 1) % 2 * TileWidth, rowHeights[(n - 1) / 2]))
            {
                Layer = "Backgrounds", Order = n,
            }),
    ];

    /// <summary>A count in the state, which begins at 0.</summary>
    protected static int Counter(string key)
    {
        if (!State.Has(key))
        {
            State[key] = 0;
        }

        return State.IntOf(key);
    }

    protected override IEnumerator Populate() => PutPlayerAlone(Entrance, Placement.Turned);

    protected override void Opened() => this.OnData("successedGetEventValute", _ =>
    {
        Notices.Show("youEarnedEventValute");
        Notices.Show("EventValuteTakenAway");
    });
}
