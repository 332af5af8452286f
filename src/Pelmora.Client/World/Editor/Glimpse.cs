namespace Pelmora.Client;

/// <summary>
/// What the owner has in the hand is seen all over, also where it goes behind a wardrobe: its picture shines through whatever stands
/// before it.
/// </summary>
internal sealed class Glimpse : Drawable
{
    private const float Strength = 0.6f;

    /// <summary>On this, red is red: a blue sofa would only look dark.</summary>
    private static readonly ColorShift pale = ColorShift.Neutral with { Saturation = 0, Brightness = 0.25f };

    private SpriteRenderer picture = null!;

    public override (Vector2 From, Vector2 To) LocalBounds => picture.LocalBounds;

    /// <summary>Begins or ends it for one picture.</summary>
    public static void Of(SpriteRenderer picture, bool isInHand)
    {
        Glimpse? glimpse = picture.Object.Get<Glimpse>().Alive();
        if (!isInHand)
        {
            glimpse?.Destroy();
            return;
        }

        glimpse ??= picture.Object.Add<Glimpse>();
        (glimpse.SortingLayer, glimpse.Order) = ("Pieces", picture.Order);
    }

    public override void Draw(Painter painter)
    {
        if (picture is { Enabled: true, Sprite: { } sprite })
        {
            ColorShift shift = picture.Color == PlacingRules.Refused ? pale : picture.Shift;
            painter.Sprite(sprite, Matrix3x2.Identity, picture.Color.WithAlpha(Strength * picture.Color.A), shift);
        }
    }

    protected override void Created() => picture = Object.Get<SpriteRenderer>()!;
}
