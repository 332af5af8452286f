namespace Pelmora.Client;

/// <summary>An announcement: a picture, a few words, and a button that leads to what it tells of.</summary>
public abstract class NewsWindow(NewsSettings news) : GameWindow
{
    private const float Left = 20;
    private const float Width = 765;

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("UpdateWindow");
        SceneObject picture = Holder(news.PictureAt, name: "Upd");
        picture.LocalScale = new Vector2(news.PictureScale);
        Label(T(news.Title), (Left, news.TitleY), (Width, 60),
            new Lettering(34) { Shadow = NewsSettings.BlueShadow, Fits = true }, name: "title");
        if (news.HasStrip)
        {
            Picture("TextPlate.png", (17, 75));
            goPanel!.Plain("bkgText", Color.Black.WithAlpha(0.3f), (23, 81), (762, 100));
        }

        // The words keep clear of the frames around them.
        const float Margin = 70;
        Label(T(news.Text), (Left + Margin, news.TextY), (Width - (2 * Margin), news.TextHeight), news.Letters, name: "desc");
        if (news.Remark is { } remark)
        {
            Label(T(remark), (464, 254), (200, 120), news.Letters with { Size = 20 }, name: "remark");
        }

        Cross((746, 424));
        if (news.Button is { } caption)
        {
            Image button = Picture("YellowButtonTwo.png", (324, news.ButtonY));
            button.Object.LocalScale = new Vector2(0.8f);
            Label(T(caption), (11, 3), (189, 60),
                new Lettering(30, Ink.Brown) { Shadow = Color.White, Fits = true }, on: button, name: caption);
            button.OnTap(Follow);
        }

        // The news can be read and closed while its picture is on its way, and without it.
        yield return OpenSheet(news.Picture, $"//Windows//{news.Picture}Atlas");
        Picture(Sheet(news.Picture)?[news.Picture + ".png"], default, on: picture);
    }

    private void Follow()
    {
        if (news.Opens is { } window)
        {
            GUIManager.addWindow(window);
            if (news.GivesWay)
            {
                close();
            }
            else
            {
                TapGuard.Lay(Object, default, LayerSize);
            }
        }
        else
        {
            _ = news.LeadsTo is { } place ? Places.GoToPublic(place) : Places.GoToEvent();
        }
    }
}
