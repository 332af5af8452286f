namespace Pelmora.Client;

/// <summary>
/// Finds the place at which a sign over somebody can be read. It hangs over the head, but not out of the view at the sides. Where
/// the view ends or the display lies over it, it hangs lower, moves beside its owner, and if need be further down and inwards. There it
/// stays until it is shown anew: it would jump to and fro at each step.
/// </summary>
internal sealed class SignPlace(SceneObject owner)
{
    /// <summary>From the middle of somebody to a sign beside them, in the world.</summary>
    private const float Arm = 0.32f;

    /// <summary>How much lower a sign can hang without lying over the face.</summary>
    private const float Slack = 0.25f;

    /// <summary>From a sign to the edges of the view.</summary>
    private const float Margin = 0.05f;

    private Resort resort;

    /// <summary>The place on the screen that was last found free.</summary>
    private Vector2? free;

    private enum Resort
    {
        Above,
        Lower,
        Beside,
        BelowDisplay,
        Inwards,
    }

    /// <summary>-1 when the sign hangs to the left of its owner, 1 to the right, and 0 over the head.</summary>
    public int Side { get; private set; }

    /// <summary>A new sign begins over the head.</summary>
    public void Reset() => (resort, Side, free) = (Resort.Above, 0, null);

    /// <summary>The middle of the sign. All places are the world's.</summary>
    /// <param name="above">Its middle over the head.</param>
    /// <param name="face">The height at which it hangs beside its owner.</param>
    public Vector2 Find(Vector2 above, float face, Vector2 size)
    {
        if (Camera.Main is not { } camera)
        {
            return above;
        }

        (Vector2 from, Vector2 to) = camera.View;
        Vector2 feet = owner.Position.AsVector2();
        if (feet.Y > to.Y || feet.X < from.X || feet.X > to.X)
        {
            return above;
        }

        Vector2 half = size / 2;
        float left = from.X + half.X + Margin;
        float right = Math.Max(left, to.X - half.X - Margin);
        float top = to.Y - half.Y - Margin;
        Vector2 display = Display.CoveredAbove * (to - from);
        Vector2 place = Place();
        while (resort != Resort.Inwards && (place.Y > top || IsCovered(camera, place, half)))
        {
            resort++;
            place = Place();
        }

        return place;

        Vector2 Place()
        {
            if (resort < Resort.Beside)
            {
                return new Vector2(Math.Clamp(above.X, left, right), resort == Resort.Lower ? above.Y - Slack : above.Y);
            }

            float reach = Arm + half.X;
            if (Side == 0 || feet.X + (Side * reach) < left || feet.X + (Side * reach) > right)
            {
                Side = feet.X > (from.X + to.X) / 2 ? -1 : 1;
            }

            float ceiling = resort == Resort.Beside ? top : top - display.Y;
            float least = resort == Resort.Inwards ? left + display.X : left;
            float most = Math.Max(least, resort == Resort.Inwards ? right - display.X : right);
            return new Vector2(Math.Clamp(feet.X + (Side * reach), least, most), Math.Min(face, ceiling));
        }
    }

    private bool IsCovered(Camera camera, Vector2 middle, Vector2 half)
    {
        // Further down there are only the chat and the menus, over which nobody speaks.
        Vector2 onScreen = camera.ToScreen(middle);
        if (onScreen == free || onScreen.Y < camera.PixelHeight / 2f)
        {
            return false;
        }

        Canvas layer = GameManager.instance.gui.Canvas!;
        for (int i = 0; i < 15; i++)
        {
            // Closer together than the display's buttons are wide.
            var part = new Vector2((i % 5 / 2f) - 1, (i / 5) - 1);
            if (Interface.Covers(onScreen + (half * part * camera.PixelsPerUnit), layer))
            {
                return true;
            }
        }

        free = onScreen;
        return false;
    }
}
