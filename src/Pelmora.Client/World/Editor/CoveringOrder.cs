namespace Pelmora.Client;

/// <summary>
/// The purchase of a wallpaper or floor, from the question for the money to the laid pieces. The player may close the window, change
/// rooms or leave home meanwhile.
/// </summary>
internal static class CoveringOrder
{
    /// <summary>Asks for the money for a stretch of a room, unless nobody sells what is to cover it.</summary>
    /// <param name="laid">What covers the room by now.</param>
    public static bool Ask(RoomManager home, IsoEngine laid, Stretch stretch)
    {
        if (ShopOffer.From(home.shop?.Find(stretch.Kind, stretch.Name), stretch.Name) is not { } offer)
        {
            Log.Warn($"nobody sells {stretch.Kind} {stretch.Name}");
            return false;
        }

        GridPoint[] pieces = [.. stretch.Pieces().Where(at => stretch.IsLaid(laid, at))];
        string room = RoomManager.RoomNumber;
        Json bought = RoomEntry.EmptyRoom();
        foreach ((int i, GridPoint at) in pieces.Index())
        {
            new RoomEntry(stretch.Name, stretch.Kind, stretch.IdOf(at), at.X, at.Y, stretch.Side, i).AddTo(bought);
        }

        Price price = offer.Price * pieces.Length;
        Buying window = Buying.Ask("Repairs", price, stretch.Kind, stretch.Name);
        window.Show(window.setCount(pieces.Length));
        window.Show(window.setPreview(FurnitureFiles.Sheet(stretch.Name)?[stretch.Kind + ".png"]));

        // Should the game end before the answer, the server tells of it with the state, and it is laid then.
        window.addit = new Json { { "roomNumber", room }, { "interior", bought } };
        bool isPaid = false;
        window.Sent = purchase =>
        {
            int before = Wallet.Balance(price.Currency);
            purchase.Then(_ => Deliver()).Else(refusal =>
            {
                // The answer is lost, and the money is gone all the same.
                if (refusal is null && Wallet.Balance(price.Currency) <= before - price.Amount)
                {
                    Deliver();
                }
            });
        };
        window.closeBuyingEvent.Add(() =>
        {
            home.PutBack();

            // Whoever has moved furniture before decides about that with the strip.
            if (isPaid || !home.HasUnsavedChanges)
            {
                home.setEditMode(false);
            }
        });
        return true;

        void Deliver()
        {
            isPaid = true;
            if (window.IsAlive && home.IsAlive && !home.isLoadingRoom && room == RoomManager.RoomNumber)
            {
                Coverings.Lay(laid, stretch, pieces);
                home.SaveCoverings(stretch.Kind == "Floor");
            }
            else
            {
                LayLate(room, bought);
            }
        }
    }

    /// <summary>Lays what was paid when the game ended before the answer.</summary>
    public static void LayUnlaid()
    {
        foreach (Json note in State.Find("unlaidCoverings") ?? [])
        {
            LayLate(note.TextOf("roomNumber"), note["interior"]);
        }

        State.Remove("unlaidCoverings");
    }

    /// <summary>
    /// The answer has come after the window was closed. What is paid goes into its room as that was saved last, wherever the player is
    /// by now and whatever they are trying out.
    /// </summary>
    private static void LayLate(string number, Json bought)
    {
        Json room = RoomEntry.EmptyRoom();
        Json? saved = Owned.Rooms.Find(number);
        foreach (string name in saved?.Names ?? [])
        {
            room[name] = saved![name].IsObject ? saved[name].Clone() : Json.Object();
        }

        foreach (string section in (string[])[RoomEntry.Walls, RoomEntry.Floor])
        {
            int order = room[section].Select(static piece => piece.IntOf("sort")).DefaultIfEmpty(-1).Max() + 1;
            foreach (string id in bought[section].Names)
            {
                bought[section][id]["sort"] = order++;
                room[section][id] = bought[section][id].Clone();
            }
        }

        RoomManager.Store(room, number);
        if (Whereabouts.IsOwnHome && RoomManager.instance is { } home)
        {
            home.StartRoutine(ShowLate(home, number, bought));
        }

        RoomManager.TellSaved();
    }

    private static IEnumerator ShowLate(RoomManager home, string number, Json added)
    {
        yield return Wait.Until(() => !home.isLoadingRoom);
        if (number == RoomManager.RoomNumber && added[RoomEntry.Floor].Count > 0)
        {
            RoomManager.Tell("updateRoomFloor", Owned.Rooms[number][RoomEntry.Floor]);
            yield return home.loadFloor(added[RoomEntry.Floor]);
        }
        else if (number == RoomManager.RoomNumber)
        {
            yield return home.loadWalls(added[RoomEntry.Walls]);
        }
    }
}
