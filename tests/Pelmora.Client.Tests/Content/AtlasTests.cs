/*
 * Checks how textures are cut into sprites, how long they are kept and how the Juggler plays their
 * frames. Sheet registers a small texture with its list, and Open parses it into an atlas under
 * the names ending in Texture and Xml. The purge tests compare atlases by identity and by whether
 * their texture is alive. The frame tests give each sprite its own size or read its name, so the
 * result tells which frame is showing.
 */
using System.Numerics;
using System.Xml.Linq;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed class AtlasTests : GuiTest
{
    private static AssetsManager Assets => AssetsManager.instance;

    [Fact]
    public void A_list_cuts_sprites_with_their_pivots()
    {
        var list = XElement.Parse("""
            <l><SubTexture name="a.png" x="10" y="20" width="30" height="40" frameX="15" frameY="0" frameHeight="40" border="1 2 3 4"/>
               <SubTexture name="broken.png" x="10" y="20" width="wide" height="40" frameX="15" frameY="0" frameHeight="40"/>
               <Other/><SubTexture name="b.png" x="0" y="0" width="10" height="10" frameX="0" frameY="0" frameHeight="5"/></l>
            """);
        // The texture is 256 high and sprites are measured from the bottom, whereas the list
        // counts from the top: 256 - 20 - 40 gives the 196 below. The entry whose width is no
        // number is left out, and the rest are still read.
        Atlas atlas = AssetsManager.Cut(Texture.FromPixels(64, 256, new byte[64 * 256 * 4]), list);
        Assert.Equal(["a.png", "b.png"], atlas.Names);
        Sprite a = atlas["a.png"]!;
        Assert.Equal((new Vector2(10, 196), new Vector2(30, 40), new Vector2(0.5f, 0), new Vector4(1, 2, 3, 4)),
            (a.From, a.Size, a.Pivot, a.Border));
        // b.png is 10 high with a frame height of 5, which puts the pivot halfway up; a.png fills
        // its frame and has it at 0. An unknown name gives zero.
        Assert.Equal(new Vector2(0, 0.5f), AssetsManager.getImagePivot(list, "b.png"));
        Assert.Equal(Vector2.Zero, AssetsManager.getImagePivot(list, "c.png"));
    }

    [Fact]
    public void Without_a_list_the_whole_texture_is_one_sprite_and_stays_so()
    {
        Sheet("Snow", ("x.png", 1, 1));
        Atlas atlas = Assets.ParseAtlas("SnowTexture", "", "SnowShot")!;
        Assert.Equal(["SnowShot"], atlas.Names);
        // The atlas is kept by the name of its texture, so a list named in a later call no longer
        // changes it.
        Assert.Same(atlas, Assets.ParseAtlas("SnowTexture", "SnowXml"));
        Assert.Null(Assets.ParseAtlas("Nowhere", "SnowXml"));
    }

    [Fact]
    public void Only_what_nothing_shows_is_given_back()
    {
        Sheet("Shown", ("a.png", 1, 1));
        Sheet("Hidden", ("a.png", 1, 1));
        Sheet("Idle", ("a.png", 1, 1));
        Atlas shown = Open("Shown");
        Atlas hidden = Open("Hidden");
        Atlas idle = Open("Idle");
        new SceneObject("a").Add<SpriteRenderer>().Sprite = shown["a.png"];
        // An inactive object may be shown again, so the sprite it holds must keep its texture.
        var closed = new SceneObject("b") { ActiveSelf = false };
        closed.Add<SpriteRenderer>().Sprite = hidden["a.png"];

        // While a scene is loading even a forced purge frees nothing.
        GameManager.sceneIsLoading = true;
        Purge(force: true);
        Assert.True(idle.Texture.IsAlive);

        GameManager.sceneIsLoading = false;
        Purge(force: true);
        Assert.True(shown.Texture.IsAlive && hidden.Texture.IsAlive);
        Assert.False(idle.Texture.IsAlive);
        Assert.NotSame(idle, Open("Idle"));

        Purge(force: false);
        Atlas again = Open("Idle");
        Assert.True(again.Texture.IsAlive);

        // A journey doesn't wait for its turn.
        Purge(force: true);
        Assert.False(again.Texture.IsAlive);
        Open("Idle");
        Pass(5.1);
        Atlas before = Open("Idle");
        // Once 5.1 seconds have passed, a call without force frees the unused texture too.
        Purge(force: false);
        Assert.False(before.Texture.IsAlive);
    }

    [Fact]
    public void Frames_follow_each_other_at_their_rate()
    {
        Sheet("Gears", ("Gears.png", 8, 8), ("Gears_0.png", 1, 1), ("Gears_1.png", 2, 2), ("Gears_2.png", 3, 3));
        Atlas atlas = Open("Gears");
        Image looping = new SceneObject("loop", GameManager.instance.gui).Add<Image>();
        Image once = new SceneObject("once", GameManager.instance.gui).Add<Image>();
        Juggler.instance.add(new JugglerData(looping, atlas, "Gears.png", 24, "Gears"));
        Juggler.instance.add(new JugglerData(once, atlas, "Gears.png", 24, "") { loop = false });

        // More than 1/24 s has passed after every third tick of 0.02 s.
        var seen = new List<float>();
        for (int i = 0; i < 6; i++)
        {
            Frame.Step(0.06);
            seen.Add(looping.Rect.Width);
        }

        // The numbered frames come first, then Gears.png with its width of 8 closes the round. The
        // one that does not loop stops on its last numbered frame.
        Assert.Equal([1, 2, 3, 8, 1, 2], seen);
        Assert.Equal("Gears_2.png", once.Sprite!.Name);

        looping.Object.ActiveSelf = false;
        Frame.Step(0.06);
        // Hidden images stand still: without the pause the width would now be 3. The step after
        // the destruction only has to pass without an exception.
        Assert.Equal(2, looping.Rect.Width);
        looping.Object.Destroy();
        Frame.Step(0.06);
    }

    [Fact]
    public void A_movement_gives_way_to_the_next_one_of_its_name_and_tells_its_end()
    {
        Sheet("Gears", ("Gears.png", 8, 8), ("Gears_0.png", 1, 1), ("Gears_1.png", 2, 2));
        Atlas atlas = Open("Gears");
        SpriteRenderer[] signs = [.. Enumerable.Range(0, 3).Select(static _ => new SceneObject("sign").Add<SpriteRenderer>())];
        int ended = 0;
        Juggler.instance.add(new JugglerData(signs[0], atlas, "Gears.png", 24, "sign"));
        Juggler.instance.add(new JugglerData(signs[1], atlas, "Gears.png", 24, "sign"));
        Juggler.instance.add(new JugglerData(signs[2], atlas, "Gears.png", 24, "") { loop = false, Ended = () => ended++ });
        Frame.Step(0.06);
        // The second entry named sign displaced the first before it drew anything, hence the null.
        // The third has an empty name and displaces nobody.
        Assert.Equal([null, "Gears_0.png", "Gears_0.png"], signs.Select(static sign => sign.Sprite?.Name));
        Juggler.instance.purge(signs[1]);
        for (int i = 0; i < 7; i++)
        {
            Frame.Step(0.06);
        }

        // The end is told once, however many frames follow. The purged sign keeps the sprite it
        // had.
        Assert.Equal((1, "Gears_0.png"), (ended, signs[1].Sprite!.Name));
    }

    private static Atlas Open(string name) => Assets.ParseAtlas(name + "Texture", name + "Xml")!;

    private static void Purge(bool force)
    {
        Assets.purgeUnusedTextures(force);
        // Several short frames let the purge take effect, while adding only 0.05 seconds to the
        // clock that unforced purges depend on.
        Frame.StepMany(5, 0.01);
    }
}
