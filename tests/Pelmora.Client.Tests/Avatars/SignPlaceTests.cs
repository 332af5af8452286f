using System.Numerics;
using Pelmora.Client.Tests.Acting;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars;

public sealed class SignPlaceTests : ActionTest
{
    private const string LongText = "I have just come home, and there is so much to tell that I hardly know where to begin: sit down and listen";

    /// <summary>Wherever somebody stands in the view, what they say lies neither outside nor under the display's icons.</summary>
    [Theory]
    [InlineData(1280, 800, 2.8f)]
    [InlineData(960, 640, 4)]
    [InlineData(960, 640, 2)]
    [InlineData(1900, 640, 2.8f)]
    [InlineData(1280, 800, 2.8f, "2023-04-02")]
    [InlineData(960, 640, 2.8f, "2023-04-02")]
    public void What_is_said_near_the_edges_can_be_read(int width, int height, float zoom, string day = "2022-09-14")
    {
        // Some offers hang lower than the other icons.
        GameManager.instance.m_time = (int)new DateTimeOffset(DateTime.Parse(day, null), TimeSpan.Zero).ToUnixTimeSeconds();
        Screen.SetSize(width, height);
        Frame.Step(0.3);
        Gui.Init("Player");
        Frame.StepMany(60);
        Camera camera = GameManager.instance.mainCamera;
        camera.Size = zoom;
        GameManager.instance.MoveCamera!.Enabled = false;
        SceneObject speaker = Me.Object;
        speaker.LocalScale = new Vector2(0.32f);
        foreach (string said in (string[])["Hi", LongText])
        {
            for (int x = 1; x < 12; x++)
            {
                for (int y = 6; y < 12; y++)
                {
                    Vector2 part = (new Vector2(x, y) / 6) - Vector2.One;
                    Vector2 half = (camera.View.To - camera.View.From) / 2;
                    camera.Object.Position = new Vector3(speaker.Position.AsVector2() - (part * half), -100);
                    Me.showText(said);
                    Pass(0.3);
                    AssertReadable(speaker.Find("chatAbove")!, $"{said} at {part}");
                }
            }
        }

        void AssertReadable(SceneObject bubble, string what)
        {
            Vector2 size = bubble.Get<SpriteRenderer>()!.Size!.Value;
            foreach (Vector2 corner in (Vector2[])[new(-1, -1), new(-1, 1), new(1, -1), new(1, 1), new(0, 1)])
            {
                Vector2 at = camera.ToScreen(bubble.ToWorld(size * corner * 0.5f));
                Assert.True(at.X >= 0 && at.Y >= 0 && at.X <= width && at.Y <= height, $"{what} is cut off at {at}");
                Assert.False(at.Y > height / 2 && Interface.Covers(at), $"{what} lies under the display at {at}");
            }
        }
    }
}
