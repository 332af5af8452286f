/*
 * Turns a parsed recipe into one still sprite and, if it has movements, a numbered sprite for each
 * further moment of the cycle. Draw first gathers pivot, border and frame count from the layers,
 * then has Picture render each moment through Paint. Paint goes through the layers from back to
 * front, handing movements to Move and the rest to LayerKinds. A movement works by changing the
 * canvas for the layers after it, so the order of a recipe's layers decides what moves.
 */
using static Pelmora.Artwork.Kit.Embedded;

namespace Pelmora.Artwork.Interface;

/// <summary>
/// Turns recipes into sprites. Beside the kinds of <see cref="LayerKinds"/> a recipe may hold:
/// "~turn 12 45", "~bob 12 8", "~pulse 12 .1", "~sway 12 10", "~grow 12", "~fade 12", "~rise 24 90" (what follows moves: frames,
/// amount; the sprite gets frames named _0, _1 and so on), "pivot .5 .5", and "border 14 14 14 14" (the edges that don't stretch).
/// </summary>
public static class SpritePainter
{
    /// <summary>
    /// The result holds the still picture first, then the frames. All carry the pivot, but only the
    /// still one carries the border.
    /// </summary>
    public static IReadOnlyList<DrawnSprite> Draw(SpriteRecipe recipe)
    {
        float[]? pivot = null;
        int frames = 0;
        string density = recipe.Density > 1 ? $"density=\"{recipe.Density}\"" : "";
        string extra = density;
        foreach (Layer layer in recipe.Layers)
        {
            if (layer.Kind == "pivot")
            {
                pivot = [Number(layer.Words[0]), Number(layer.Words[1])];
            }
            else if (layer.Kind == "border")
            {
                extra = $"border=\"{string.Join(' ', layer.Words)}\" {density}".TrimEnd();
            }
            else if (layer.Kind[0] == '~')
            {
                // The longest movement sets the number of frames for the whole recipe. The others
                // run through the same moments, so a "~bob 8" beside a "~turn 12" also gets 12.
                frames = Math.Max(frames, (int)Number(layer.Words[0]));
            }
        }

        string stem = recipe.Name.EndsWith(".png", StringComparison.Ordinal) ? recipe.Name[..^4] : recipe.Name;
        var sprites = new DrawnSprite[frames + 1];
        sprites[0] = new DrawnSprite(recipe.Name, Picture(recipe, 0), pivot, extra);
        // With 12 frames the moments are 1/13 to 12/13; 0 belongs to the still picture and 1 is
        // left out, as a wave would show the same there.
        for (int i = 0; i < frames; i++)
        {
            // The base picture is the cycle's last frame, so the numbered ones go on from it.
            sprites[i + 1] = new DrawnSprite($"{stem}_{i}.png", Picture(recipe, (i + 1f) / (frames + 1)), pivot, density);
        }

        return sprites;
    }

    /// <summary>Draws a recipe at a moment of its movement, 0 to 1.</summary>
    public static void Paint(SKCanvas canvas, SpriteRecipe recipe, float moment)
    {
        // Save gives the count from before it, so going back to this count also undoes this save
        // and whatever was opened later.
        int start = canvas.Save();
        foreach (Layer layer in recipe.Layers)
        {
            if (layer.Kind is "pivot" or "border")
            {
                continue;
            }

            if (layer.Kind[0] == '~')
            {
                // Each movement starts again from the untouched canvas, so two movements don't add
                // up. Going back also closes a layer that Veil left open and so puts it on the
                // picture.
                canvas.RestoreToCount(start);
                canvas.Save();
                Move(canvas, layer, recipe, moment);
                continue;
            }

            SKRect place = layer.Place is { } p
                ? SKRect.Create(p[0], recipe.Height - p[1] - p[3], p[2], p[3])
                : SKRect.Create(recipe.Width, recipe.Height);
            LayerKinds.Paint(canvas, layer.Kind, place, layer.Words, recipe.Name);
        }

        canvas.RestoreToCount(start);
    }

    /// <summary>
    /// Scaling first lets layers keep the recipe's own units: 112x50 at density 2 is painted as
    /// ever, on 224x100 pixels.
    /// </summary>
    private static SKImage Picture(SpriteRecipe recipe, float moment) =>
        SpriteSheet.Draw(recipe.Width * recipe.Density, recipe.Height * recipe.Density, canvas =>
        {
            canvas.Scale(recipe.Density);
            Paint(canvas, recipe, moment);
        });

    private static void Move(SKCanvas canvas, Layer layer, SpriteRecipe recipe, float moment)
    {
        // The point that turning and scaling keep still: the first two numbers of the movement's
        // place, y again from below, or else the middle of the sprite.
        float x = layer.Place?[0] ?? (recipe.Width / 2f);
        float y = recipe.Height - (layer.Place?[1] ?? (recipe.Height / 2f));
        float amount = layer.Words.Length > 1 ? Number(layer.Words[1]) : 0;
        // A full swing: 0 at the start, 1 at a quarter, -1 at three quarters.
        float wave = MathF.Sin(2 * MathF.PI * moment);
        switch (layer.Kind)
        {
            case "~turn":
                canvas.RotateDegrees(moment * amount, x, y);
                break;
            case "~sway":
                canvas.RotateDegrees(wave * amount, x, y);
                break;
            case "~bob":
                // Half a sine wave, so one hop for each cycle, highest at moment 0.5. Up is
                // negative.
                canvas.Translate(0, -amount * MathF.Abs(MathF.Sin(MathF.PI * moment)));
                break;
            case "~pulse":
                canvas.Scale(1 + (amount * wave), 1 + (amount * wave), x, y);
                break;
            case "~grow":
                // Runs ahead of the moment, 0.75 at the halfway point, and never passes 1. The
                // floor of 0.05 keeps the scale from being zero at moment 0, which is what the
                // still picture shows.
                float size = Math.Max(0.05f, moment + (0.25f * MathF.Sin(MathF.PI * moment)));
                canvas.Scale(size, size, x, y);
                break;
            case "~rise":
                // From below to above and gone, then again; the third word starts it later in the cycle.
                float way = (moment + (layer.Words.Length > 2 ? Number(layer.Words[2]) : 0)) % 1;
                canvas.Translate(0, -amount * way);
                // Unseen at both ends of the way, which hides the jump back to the start. The root
                // makes it appear sooner: at 0.75 of the way it still has 0.84 of its strength.
                Veil(canvas, MathF.Sqrt(MathF.Sin(MathF.PI * way)));
                break;
            case "~fade":
                Veil(canvas, 0.5f + (0.5f * wave));
                break;
            default:
                throw new FormatException($"no movement '{layer.Kind}'");
        }
    }

    /// <summary>
    /// Leaves its layer open on purpose, for the following layers to be drawn into; Paint closes it
    /// by restoring the canvas. Only the alpha of the white counts.
    /// </summary>
    private static void Veil(SKCanvas canvas, float strength)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(strength, 0, 1))) };
        canvas.SaveLayer(paint);
    }
}
