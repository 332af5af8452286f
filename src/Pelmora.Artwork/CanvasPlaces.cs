namespace Pelmora.Artwork;

internal static class CanvasPlaces
{
    /// <summary>Draws around another origin to the end of the block: <c>using SKAutoCanvasRestore place = canvas.At(x, y);</c></summary>
    public static SKAutoCanvasRestore At(this SKCanvas canvas, float x, float y)
    {
        var before = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        return before;
    }

    /// <summary>The same for a form that nothing is drawn beyond.</summary>
    public static SKAutoCanvasRestore Inside(this SKCanvas canvas, SKPath form)
    {
        var before = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(form, antialias: true);
        return before;
    }
}
