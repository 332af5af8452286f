namespace Pelmora.Client;

/// <summary>Small things that fly through a place on their own: snowballs, and the lanterns of the summer festival.</summary>
internal static class Flights
{
    private const string LanternKey = "LanternSummerFest2021-2";

    /// <summary>Seconds for one unit of a snowball's way.</summary>
    private const float SnowballPace = 0.12298384f;

    private const float HandHeight = 0.3f;

    /// <summary>How long the thrower's arm takes until it lets go.</summary>
    private const double SecondsOfSwing = 0.5;

    private static int snowballs;

    /// <param name="ground">What both stand on.</param>
    public static IEnumerator Snowball(SceneObject ground, SceneObject from, SceneObject to)
    {
        yield return Wait.Seconds(SecondsOfSwing);
        if (!from.IsAlive || !to.IsAlive || !ground.IsAlive)
        {
            yield break;
        }

        SpriteRenderer ball = Thing("SnowShot", ground, Place(from), 1);
        ball.Sprite = BuiltInPictures.Get("Faces", "SnowShot.png");
        float seconds = Moving.distanceSquared(from.LocalPosition, to.LocalPosition) * SnowballPace;
        string key = $"SnowShot{++snowballs}";
        Tweens.Start(key, Place(from), Place(to), seconds, Ease.Linear,
            place => ball.Object.LocalPosition = place, ball.Object.Destroy, ball);

        static Vector3 Place(SceneObject person) => person.LocalPosition with { Y = person.LocalPosition.Y + HandHeight };
    }

    /// <summary>Lets a lantern rise from somebody's hands and drift away. Ends when it flies.</summary>
    public static IEnumerator Lantern(SceneObject ground, SceneObject person, string playerID)
    {
        yield return AssetsManager.instance.LoadSheet(LanternKey, "/EventsInteractive/LanternSummerFestAtlas");
        if (Shared.Sheet(LanternKey) is not { } sheet || !person.IsAlive || !ground.IsAlive)
        {
            yield break;
        }

        Vector3 place = person.LocalPosition;
        SpriteRenderer lantern = Thing("lantern", ground, new Vector3(place.X + 0.315f, place.Y - 0.403f, 0), 0.5f);
        lantern.Order = 100;
        lantern.Sprite = sheet["Lantern.png"];
        Juggler.instance.add(new JugglerData(lantern, sheet, "Lantern.png", 6, ""));

        // Each lantern flies on its own, whatever its player does next.
        string key = $"{playerID}_Lantern{Frame.Number}";
        (float x, float y) = (lantern.Object.LocalPosition.X, lantern.Object.LocalPosition.Y);
        float reached = x;
        Tweens.Start(key + "X", x, x + 10, 25, Ease.QuadraticIn, value => reached = value, lantern.Object.Destroy, lantern);
        Tweens.Start(key + "Y", y, y - 5, 35, Ease.QuarticOut,
            value => lantern.Object.LocalPosition = new Vector3(reached, value, 0), null, lantern);
    }

    private static SpriteRenderer Thing(string name, SceneObject ground, Vector3 place, float scale)
    {
        var thing = new SceneObject(name, ground) { LocalPosition = place, LocalScale = new Vector2(scale) };
        SpriteRenderer picture = thing.Add<SpriteRenderer>();
        picture.SortingLayer = "MapDetails";
        return picture;
    }
}
