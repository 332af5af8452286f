namespace Pelmora.Client;

/// <summary>
/// The travel screen between two places: the player's avatar walks on a turning globe, houses, trees and lamps rise as they come
/// over the horizon, by day under drifting clouds, by night under stars.
/// </summary>
public sealed class LoadingLocationScript : Component
{
    private const float DegreesPerSecond = 20 / 0.9f;
    private const float GlobeRadius = 398;
    private const float SecondsToRise = 0.5f;

    /// <summary>What stands on the globe, and between which angles of the globe it is seen.</summary>
    private static readonly (string Name, float From, float To)[] sights =
    [
        ("House1", 20, 152), ("House2", 54, 204), ("Tree1", 37, 173), ("Lamp1", 70, 211), ("House3", 90, 241),
        ("House4", 110, 275), ("Tree2", 140, 287), ("House5", 176, 320), ("House6", 213, 357), ("Lamp2", 189, 331),
    ];

    /// <summary>Height under the upper edge, and how much of the screen's width a cloud crosses in a second, inverted.</summary>
    private static readonly (string Name, float Below, float Pace)[] clouds =
        [("Cloud1", 239, 25), ("Cloud2", 354, 20), ("Cloud3", 220, 24)];

    private static readonly Vector2[] stars = [new(-530, 250), new(-190, 170), new(-150, 300), new(80, 200), new(320, 310), new(560, 130)];

    private readonly SceneObject[] standing = new SceneObject[sights.Length];
    private readonly List<RectTransform> drifting = [];
    private SceneObject earth = null!;
    private LoadingBar bar = null!;
    private Player player = null!;

    private Vector2 Room => Object.Rect!.Size;

    public void setProgress(double progress) => bar.Show(progress);

    /// <summary>Dresses the avatar and ends when it is dressed.</summary>
    public IEnumerator wear(Look clothes) => player.Wear(clothes, false, true);

    internal static SceneObject Create(SceneObject? parent)
    {
        var screen = new SceneObject("LoadingLocationPrefab", parent);
        screen.AddRect().Fill().Pivot = new Vector2(0.5f);
        screen.Add<LoadingLocationScript>();
        return screen;
    }

    protected override void Created()
    {
        bool night = Chance.Looks.Next(2) == 1;
        Backdrop.Lay(Object, Art(night ? "Night" : "Day")).Object.Add<Button>().ShowsPress = false;
        if (night)
        {
            foreach (Vector2 place in stars)
            {
                Object.Picture(Art("Star"), place, Corner.Center);
            }
        }
        else
        {
            Object.Picture(Art("Sun"), (-90, -60), Corner.TopRight);
            foreach ((string name, float below, float pace) in clouds)
            {
                Image cloud = Object.Picture(Art(name), (Room.X * (pace - 19) / 6, -below), Corner.TopLeft);
                drifting.Add(cloud.Rect);
            }
        }

        earth = Object.Picture(Art("Globe"), corner: Corner.Center).Object;

        // Most journeys take a few seconds: they begin in town.
        earth.Rotation = Chance.Looks.Next(90, 190);
        for (int i = 0; i < sights.Length; i++)
        {
            standing[i] = Stand(sights[i]);
        }

        player = Previews.Avatar(Object, 0, 0, 60);
        player.Object.Rotation = 28;
        player.play("walk", true);

        bar = new LoadingBar(Object);
        Screen.Resized.Add(this, resolutionChanged);
        resolutionChanged();
    }

    protected override void Update()
    {
        float seconds = (float)Frame.Delta;
        float angle = (earth.Rotation + (DegreesPerSecond * seconds)) % 360;
        earth.Rotation = angle;
        for (int i = 0; i < sights.Length; i++)
        {
            bool isSeen = angle > sights[i].From && angle < sights[i].To;
            standing[i].LocalScale = new Vector2(1, isSeen ? MathF.Min(1, standing[i].LocalScale.Y + (seconds / SecondsToRise)) : 0);
        }

        for (int i = 0; i < drifting.Count; i++)
        {
            Vector2 place = drifting[i].AnchoredPosition;
            place.X = place.X > -260 ? place.X - (Room.X / clouds[i].Pace * seconds) : Room.X;
            drifting[i].AnchoredPosition = place;
        }
    }

    private static Sprite Art(string name) => BuiltInPictures.Get("Travel", name + ".png");

    /// <summary>Puts a thing on the globe where it is on top in the middle of its time.</summary>
    private SceneObject Stand((string Name, float From, float To) sight)
    {
        float angle = -(sight.From + sight.To) / 2;
        (float sin, float cos) = MathF.SinCos(angle * (MathF.PI / 180));
        Image picture = earth.Picture(Art(sight.Name), (-sin * GlobeRadius, cos * GlobeRadius), Corner.Center);
        picture.Rect.Pivot = new Vector2(0.5f, 0.03f);
        picture.Object.Rotation = angle;
        picture.Object.LocalScale = new Vector2(1, 0);
        return picture.Object;
    }

    private void resolutionChanged()
    {
        earth.Rect!.AnchoredPosition = new Vector2(0, -(Room.Y / 2) - 173);
        player.Object.LocalPosition = new Vector3(-223, 175 - (Room.Y / 2), 0);
    }
}
