namespace Pelmora.LocalWorld;

/// <summary>What a player's pets do, where they are, and how they are.</summary>
internal sealed class PetCommands(World world) : Commands(world)
{
    public const int TrainingRest = GameTime.Hour;

    private const int HighestSkill = 10;

    private static readonly string[] foods = ["petFood1", "petFood2", "petFood3"];

    [OnMultiplayer("movingPet")]
    private void Moving(Player from, JsonObject message)
    {
        // A pet that follows its owner is named by its id alone.
        string index = Pets.KeysOf(from.Account).FirstOrDefault(
            key => Pets.IsoId(from.Account, key) == message.Text("petID"), message.Text("petIndex"));
        if (from.Place is not { IsShared: true } place || !Pets.KeysOf(from.Account).Contains(index))
        {
            return;
        }

        int orientation = message.Number("orientation", 1) < 0 ? -1 : 1;
        var news = new JsonObject
        {
            ["command"] = "movingPet", ["petID"] = Pets.IsoId(from.Account, index), ["orientation"] = orientation,
        };
        string? path = WalkCommands.Path(place, message);
        if (place.IsHome && place.Owner == from.Account && Grounds.Of(place).Read(message.Member("x"), message.Member("y")) is var (x, y))
        {
            PetSpots.Keep(from.Account, index, x, y, orientation);
            (news["petIndex"], news["x"], news["y"]) = (index, x, y);

            // The owner's client didn't know yet that somebody has come who can see the way.
            path ??= Json.Write(new JsonObject { ["0"] = new JsonArray(x, y) });
        }

        if (path is not null)
        {
            news["path"] = path;
            place.TellOthers(from, news);
        }
    }

    /// <summary>These pets have gone out with their owner.</summary>
    [OnData("setPetWalked"), Once]
    private void Walked(Player from, JsonObject message)
    {
        foreach ((string index, _) in message.Object("petsWalked") ?? [])
        {
            Pets.Find(from.Account, index)?.GoOut();
        }
    }

    [OnMultiplayer("savePetsStatus"), Once]
    private void Status(Player from, JsonObject message)
    {
        if (Take(from, message, "status") is { } news)
        {
            from.Place?.TellOthers(from, news);
        }
    }

    /// <summary>In which room pets live, whether they are shown there, and who of them comes along.</summary>
    [OnMultiplayer("savePetsData"), Once]
    private void Data(Player from, JsonObject message)
    {
        if (Take(from, message, "inRoom", "isShowed", "isWalking", "status") is { } news)
        {
            from.Place?.TellAll(news);
        }
    }

    [OnMultiplayer("addBuyedPetInRoom")]
    private void ShowNew(Player from, JsonObject message)
    {
        if (from.Place is { IsHome: true } home && home.Owner == from.Account
            && Pets.Find(from.Account, message.Text("petIndex")) is { } pet)
        {
            home.TellAll(new JsonObject
            {
                ["command"] = "successfullyAddBuyedPetInRoom",
                ["petIndex"] = pet.Index,
                ["petPositionData"] = PetSpots.Of(from.Account)[pet.Index].Copy(),
                ["newPet"] = pet.Copy(),
            });
        }
    }

    [OnMultiplayer("updatePetNickname")]
    private void Nickname(Player from, JsonObject message)
    {
        if (Pets.Find(from.Account, message.Text("petIndex")) is { } pet)
        {
            from.Place?.TellOthers(from, new JsonObject
            {
                ["command"] = "updatePetNickname",
                ["userID"] = from.Id,
                ["petIndex"] = pet.Index,
                ["nickname"] = pet.Nickname,
            });
        }
    }

    [OnMultiplayer("savePetLook"), Awaited, Once]
    private void Look(Player from, JsonObject message)
    {
        if (Pets.Find(from.Account, message.Text("petIndex")) is not { } pet || Looks.Clean(message.Object("look")) is not { } look)
        {
            return;
        }

        // Dirt follows from the pet's walks, and foam is gone in a moment.
        look.Remove("Dirt");
        look.Remove("Cleaning");
        if (Looks.Item(look, "Skin") != Looks.Item(pet.Look, "Skin")
            || look.Any(part => part.Key != "Skin" && !IsSpare(from.Account, pet, part.Key, Looks.Item(look, part.Key)))
            || !from.Account.TryRenew("look" + pet.Index, message, Now))
        {
            // The player was told that it is saved.
            Refuse(message, "outdated, not the pet's fur, or clothes that the player can't spare");
            from.Tell(LookOf(from, pet));
            from.Tell(new JsonObject { ["command"] = "badSavedLook" });
            return;
        }

        Dress(from, pet, look);
        from.Tell(LookOf(from, pet));
    }

    /// <summary>Whoever stands by sees what the pet wears now.</summary>
    public static void Dress(Player owner, Pet pet, JsonObject look)
    {
        pet.Look = look;
        owner.Place?.TellOthers(owner, LookOf(owner, pet));
    }

    [OnMultiplayer("cleaningPet"), Awaited, Once]
    private void Clean(Player from, JsonObject message) =>
        Care(from, message, "soapPet", "successfullyCleanedPet", static pet => pet.IsClean, static pet => pet.Wash());

    [OnMultiplayer("vetPet"), Awaited, Once]
    private void Heal(Player from, JsonObject message) =>
        Care(from, message, "pillPet", "successfullyVetPet", static pet => pet.IsWell, static pet => pet.Cure());

    [OnData("trainingPet"), Awaited, Once]
    private void Train(Player from, JsonObject message)
    {
        string trick = message.Text("action");
        if (trick is not ("lay" or "jump" or "givePaw" or "sit")
            || Pets.Find(from.Account, message.Text("petIndex")) is not { } pet)
        {
            return;
        }

        JsonObject skill = pet.Skill(trick);
        if (skill.Number("level") >= HighestSkill || skill.Number("time") > Now
            || foods.FirstOrDefault(food => Belongings.Take(from.Account, food)) is null)
        {
            return;
        }

        skill["level"] = skill.Number("level") + 1;
        skill["time"] = Now + TrainingRest;
        Reply(from, "successfullyTrainedPet", Belongings.Things, "pets");
    }

    private static JsonObject LookOf(Player owner, Pet pet) => new()
    {
        ["command"] = "newPetLook",
        ["userID"] = owner.Id,
        ["petIndex"] = pet.Index,
        ["petID"] = pet.IsoId,
        ["look"] = pet.Look.Copy(),
    };

    private static void Care(
        Player from, JsonObject message, string thing, string reply, Predicate<Pet> needsNothing, Action<Pet> help)
    {
        if (Pets.Find(from.Account, message.Text("petIndex")) is not { } pet
            || !(needsNothing(pet) || Belongings.Take(from.Account, thing)))
        {
            return;
        }

        help(pet);
        var news = new JsonObject
        {
            ["command"] = reply, ["userID"] = from.Id, ["petIndex"] = pet.Index, ["petID"] = pet.IsoId,
        };
        from.Place?.TellOthers(from, news);
        from.Tell(from.Account.CopyInto(news, Belongings.Things));
    }

    /// <summary>Keeps what the owner's client tells of these members of the pets, and makes the news of it; null without any.</summary>
    private static JsonObject? Take(Player from, JsonObject message, params ReadOnlySpan<string> members)
    {
        JsonObject? news = null;
        foreach (string member in members)
        {
            var changes = new JsonObject();
            foreach ((string index, JsonNode? value) in message.Object(member) ?? [])
            {
                if (Pets.Find(from.Account, index) is { } pet)
                {
                    changes[index] = pet.Take(member, value);
                }
            }

            if (changes.Count > 0)
            {
                news ??= new JsonObject { ["command"] = "newPetsData", ["userID"] = from.Id };
                news[member] = changes;
            }
        }

        return news;
    }

    /// <summary>The owner has more of a thing than the other pets wear.</summary>
    private static bool IsSpare(Account owner, Pet dressed, string category, string item) =>
        owner.State.Section("buyedPetsClothes").Object(category).Object(item).Number("quantity")
        > Pets.Of(owner).Count(pet => pet.Index != dressed.Index && Looks.Item(pet.Look, category) == item);
}
