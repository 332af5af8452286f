/*
 * Brings up menus that have no window class to open: the wheel, the rings and the furniture menu.
 * Ring and Wheel build samples that act on the game and then let time pass until the movement is
 * over. PointAtFurniture turns on the editor, looks for a spot where a piece can really be pointed
 * at, and feeds the pointer there.
 */
using System.Numerics;

namespace Pelmora.Stage;

/// <summary>What opens without a window: the display's wheel, the rings around people and pets, and the menus of the room editor.</summary>
internal sealed class MenuSamples : Samples
{
    private const double SecondsOfSpringing = 3;

    protected override Sample[] Windows =>
    [
        Wheel("shops", "Shops"),
        Wheel("other", "Other"),
        new("FurnitureMenu", static stage => PointAtFurniture(stage, isMirrored: false)),
        new("FurnitureMenu.mirrored", static stage => PointAtFurniture(stage, isMirrored: true)),
        Ring("RingMenu", static menus => menus.ShowOwn()),
        Ring("RingMenu.guest", static menus => menus.ShowGuest(Mira)),
        Ring("RingMenu.pet", static menus => menus.ShowPet()),
    ];

    /// <summary>Whosever it is, the ring is shown around the avatar, who stands still.</summary>
    private static Sample Ring(string name, Action<ActionMenus> show) => new(name, stage =>
    {
        var menus = new ActionMenus(ActionsManager.instance!.Object);
        // The object is the player's own, so even the guest's and the pet's ring appear around the
        // same avatar.
        menus.Open(GameManager.instance.isoEngine!.getIsoObject(GameManager.user_id)!, () => show(menus));
        stage.Pass(SecondsOfSpringing);
    });

    private static Sample Wheel(string page, string icon) => new("ArcMenu." + page, stage =>
    {
        // Time passes on both sides of the tap, first for the wheel to come to rest and then for
        // the page that the icon opens.
        stage.Pass(SecondsOfSpringing);
        stage.Tap(icon);
        stage.Pass(SecondsOfSpringing);
    });

    /// <summary>The menu shows while the pointer rests on a piece.</summary>
    private static void PointAtFurniture(StagedGame stage, bool isMirrored)
    {
        RoomManager.instance!.setEditMode(true);
        stage.Settle();
        // Pieces are sorted by id, so equal rooms give the same choice. A negative world scale
        // marks a mirrored picture. Its middle counts only if the piece is seen there and is the
        // topmost thing picked, if it lies on the screen and if no interface covers it. On a
        // screen 1280 wide, a middle at x 1300 is passed over. First throws when no piece is left.
        Vector2 place = StagedGame.Shown<FurnitureController>().OrderBy(static piece => piece.isoID, StringComparer.Ordinal)
            .SelectMany(static piece => piece.Object.GetAll<SpriteRenderer>().Select(part => (Piece: piece, Picture: part)))
            .Where(one => one.Picture.Sprite is not null && (one.Picture.Object.WorldScale.X < 0) == isMirrored)
            .Select(static one => (one.Piece, Middle: one.Picture.Object.ToWorld(
                (one.Picture.LocalBounds.From + one.Picture.LocalBounds.To) / 2)))
            .Where(static one => one.Piece.IsSeenAt(one.Middle)
                && Picking.At(one.Middle).FirstOrDefault()?.Object.GetInParents<FurnitureController>() == one.Piece)
            .Select(static one => GameManager.instance.mainCamera.ToScreen(one.Middle))
            .First(static at => at.X > 0 && at.Y > 0 && at.X < Screen.Width && at.Y < Screen.Height && Interface.At(at).Count == 0);
        Input.Feed(new InputFrame { Pointer = place });
        stage.Pass(1);
    }
}
