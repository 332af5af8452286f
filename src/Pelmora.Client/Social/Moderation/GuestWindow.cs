namespace Pelmora.Client;

/// <summary>A window in which an owner sees who is there, a row for each, and shows people the door.</summary>
public abstract class GuestWindow : GameWindow
{
    private static readonly Lettering nicknames = new(20, Ink.Navy) { Align = Alignment.MiddleLeft, Fits = true };

    /// <summary>
    /// Everybody else's nickname by their id. A guest who leaves later keeps the row, and may still be put on the black list.
    /// </summary>
    protected static OrderedDictionary<string, string> Guests() =>
        new(Presence.IDs.Where(id => id != GameManager.user_id).Select(id => KeyValuePair.Create(id, Presence.Nickname(id))));

    protected abstract void SendKick(string id);

    /// <summary>Whoever is in the place is shown with their face.</summary>
    protected Image Row(Cell cell, string id, string nickname)
    {
        Image strip = Picture("Strip.png", default, on: cell, name: "strip");
        Look look = Look.From(Presence.Find("look", id));
        if (look.Count > 0)
        {
            strip.Object.Clip("face", (7, 1), (30, 28)).Avatar(look, feet: (15, -56), scale: 26).PoseInterval = 0.09f;
        }

        Label(nickname, (look.Count > 0 ? 42 : 11, 0), (255, 30), nicknames, on: strip, name: "nickname");
        return strip;
    }

    /// <summary>A small button on a row, which says what it does when the pointer rests on it.</summary>
    protected void Tool(Image strip, string sprite, string name, float x, Action tap) =>
        Button(sprite, (x, 1), tap, on: strip, name: name).Object.Add<Description>();

    protected void KickTool(Image strip, string id) => Tool(strip, "Kick.png", "KickHome", 334, () =>
    {
        if (Presence.Has(id))
        {
            SendKick(id);
        }
        else
        {
            Notices.Show("playerNotFoundHome");
        }
    });

    protected Image Nobody(string key, Pair at) => Note(T(key), at, (340, 64), new Lettering(20, Ink.Cocoa));
}
