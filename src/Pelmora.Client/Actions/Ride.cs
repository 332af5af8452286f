namespace Pelmora.Client;

/// <summary>A water slide: the line that an avatar is carried along, how fast, and where it gets off.</summary>
internal sealed class Ride
{
    /// <summary>Units that are covered in a segment's pace, in seconds.</summary>
    private const float UnitsOfPace = 10.40964f;

    private static readonly Ride large = new(
        [
            (3.318f, -15.227f), (3.98f, -17.06f), (4.61f, -18.16f), (5.6f, -19.26f), (7.41f, -20.26f), (9.6f, -20.17f), (11.9f, -19.2f),
            (13.29f, -18.35f), (13.73f, -17.65f), (13.959f, -17.303f),
            (13.65f, -18.09f), (13.5f, -18.9f), (13.15f, -20.16f), (11.75f, -21.66f), (2.18f, -26.74f),
        ],
        [3, 2.7f, 2.4f, 2.1f, 1.8f, 1.5f, 2.3f, 3.1f, 3.9f, 3.9f, 3.6f, 3.3f, 3, 3])
    {
        TurnsAt = 9,
        Landing = new GridPoint(278, 256),
        Exit = new GridPoint(278, 277),
        ExitFacing = -1,
    };

    private static readonly Ride[] lanes =
    [
        Lane(257, (-10.07f, -15.945f), (-9.42f, -17.747f), (-8.6f, -19.45f), (-7.15f, -21.3f), (-4.11f, -23.72f)),
        Lane(266, (-10.95f, -16.5f), (-10.21f, -18.5f), (-8.27f, -21.44f), (-6.7f, -23.01f), (-5.03f, -24.06f)),
        Lane(275, (-11.97f, -16.72f), (-11.13f, -19.04f), (-10, -21.05f), (-8.5f, -22.79f), (-5.9f, -24.59f)),
        Lane(284, (-12.96f, -17.118f), (-12.3f, -18.94f), (-10.89f, -21.52f), (-9.31f, -23.1f), (-6.79f, -25.01f)),
    ];

    private readonly (float X, float Y)[] line;
    private readonly float[] paces;

    private Ride((float X, float Y)[] line, float[] paces) => (this.line, this.paces) = (line, paces);

    public int Segments => paces.Length;

    /// <summary>The segment that goes the other way, or -1.</summary>
    public int TurnsAt { get; private init; } = -1;

    /// <summary>Where the avatar counts as standing while it slides, and comes to its feet.</summary>
    public required GridPoint Landing { get; init; }

    /// <summary>Where it walks from there.</summary>
    public required GridPoint Exit { get; init; }

    public required int ExitFacing { get; init; }

    /// <summary>The key of the tween that carries somebody.</summary>
    public static string TweenOf(string playerID) => playerID + "Slide";

    public static Ride? Of(string isoID) => isoID switch
    {
        "AquaParkSlide2" => large,
        "AquaParkSlide1_1" => lanes[0],
        "AquaParkSlide1_2" => lanes[1],
        "AquaParkSlide1_3" => lanes[2],
        "AquaParkSlide1_4" => lanes[3],
        _ => null,
    };

    public (Vector2 From, Vector2 To, float Seconds) Segment(int number)
    {
        var from = new Vector2(line[number].X, line[number].Y);
        var to = new Vector2(line[number + 1].X, line[number + 1].Y);
        return (from, to, paces[number] / UnitsOfPace * Vector2.Distance(from, to));
    }

    private static Ride Lane(int row, params (float X, float Y)[] line) => new(line, [3, 2.7f, 2.4f, 3])
    {
        Landing = new GridPoint(216, row),
        Exit = new GridPoint(226, row),
        ExitFacing = 1,
    };
}
