namespace Pelmora.Client;

/// <summary>
/// What the owner has in the hand is seen all over, also where it goes behind a wardrobe: its picture shines through whatever stands
/// before it.
/// </summary>
internal sealed class Glimpse : Drawable
{
    private const float Strength = 0.6f;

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
            painter.Sprite(sprite, Matrix3x2.Identity, picture.Color.WithAlpha(Strength * picture.Color.A), picture.Shift);
        }
    }

    protected override void Created() => picture = Object.Get<SpriteRenderer>()!;
}
