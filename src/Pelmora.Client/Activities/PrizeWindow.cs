namespace Pelmora.Client;

/// <summary>A prize in the middle of turning rays. It goes away by itself.</summary>
public abstract class PrizeWindow : GameWindow
{
    private const float Side = 600;

    protected override float Shade => 0;

    /// <summary>The square that holds the rays and the prize.</summary>
    protected void PutSquare() => ClearPanel((Side, Side), "containerMasked");

    /// <summary>A picture that turns about the square's middle: by its lower left corner, unless another point of it is given.</summary>
    protected void Ray(string sprite, float from, float by, double seconds, Vector2 pivot = default)
    {
        Image ray = Picture(sprite, (Side / 2, Side / 2));
        ray.Rect.Pivot = pivot;
        ray.Object.Rotation = from;
        Tweens.Start(TweenKey(sprite), from, from + by, seconds, Ease.Linear, angle => ray.Object.Rotation = angle, owner: this);
    }

    protected IEnumerator CloseAfter(double seconds)
    {
        yield return Wait.Seconds(seconds);
        close();
    }

    protected void PopUp(SceneObject prize) =>
        Tweens.Start(TweenKey("PopUp"), 0.4f, 1, 0.8, Ease.ElasticOut, size => prize.LocalScale = new Vector2(size), owner: this);
}
