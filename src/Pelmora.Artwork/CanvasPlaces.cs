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
}
