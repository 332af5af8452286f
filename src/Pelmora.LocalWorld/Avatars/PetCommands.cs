using System.Text.Json.Nodes;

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
        string index = from.Account.State.Section("pets").Select(pet => pet.Key).FirstOrDefault(
            key => Pets.IsoId(from.Account, key) == message.Text("petID"), message.Text("petIndex"));
        if (from.Place is not { IsShared: true } place || !Own(from, index))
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
    [OnData("setPetWalked")]
    private void Walked(Player from, JsonObject message)
    {
        foreach ((string index, _) in message.Object("petsWalked") ?? [])
        {
            if (from.Account.State.Section("pets").Object(index) is { } pet)
            {
                pet.Section("status")["isWalked"] = "y";
            }
        }
    }

    [OnMultiplayer("savePetsStatus")]
    private void Status(Player from, JsonObject message)
    {
        var changes = new JsonObject();
        foreach ((string index, JsonNode? value) in message.Object("status") ?? [])
        {
            if (value is JsonObject status && from.Account.State.Section("pets").Object(index) is { } pet)
            {
                Keep(pet, status);
                changes[index] = pet["status"].Copy();
            }
        }

        if (changes.Count > 0)
        {
            from.Place?.TellOthers(from, new JsonObject { ["command"] = "newPetsData", ["userID"] = from.Id, ["status"] = changes });
        }
    }

    /// <summary>In which room pets live, whether they are shown there, and who of them comes along.</summary>
    [OnMultiplayer("savePetsData")]
    private void Data(Player from, JsonObject message)
    {
        var news = new JsonObject { ["command"] = "newPetsData", ["userID"] = from.Id };
        int rooms = from.Account.State.Section("interiorUnity").Count;
        foreach (string key in new[] { "inRoom", "isShowed", "isWalking", "status" })
        {
            var changes = new JsonObject();
            foreach ((string index, JsonNode? value) in message.Object(key) ?? [])
            {
                if (from.Account.State.Section("pets").Object(index) is not { } pet)
                {
                    continue;
                }

                if (key == "status")
                {
                    Keep(pet, value as JsonObject ?? []);
                }
                else if (key == "inRoom")
                {
                    pet[key] = Math.Clamp(value.Number() ?? 0, 0, rooms - 1);
                }
                else
                {
                    pet[key] = value.Text() == "y" ? "y" : "n";
                }

                changes[index] = pet[key].Copy();
            }

            if (changes.Count > 0)
            {
                news[key] = changes;
            }
        }

        if (news.Count > 2)
        {
            from.Place?.TellAll(news);
        }
    }

    [OnMultiplayer("addBuyedPetInRoom")]
    private void ShowNew(Player from, JsonObject message)
    {
        string index = message.Text("petIndex");
        if (from.Place is { IsHome: true } home && home.Owner == from.Account && Own(from, index))
        {
            home.TellAll(new JsonObject
            {
                ["command"] = "successfullyAddBuyedPetInRoom",
                ["petIndex"] = index,
                ["petPositionData"] = PetSpots.Of(from.Account)[index].Copy(),
                ["newPet"] = from.Account.State.Section("pets")[index].Copy(),
            });
        }
    }

    [OnMultiplayer("updatePetNickname")]
    private void Nickname(Player from, JsonObject message)
    {
        string index = message.Text("petIndex");
        if (from.Account.State.Section("pets").Object(index) is { } pet)
        {
            from.Place?.TellOthers(from, new JsonObject
            {
                ["command"] = "updatePetNickname",
                ["userID"] = from.Id,
                ["petIndex"] = index,
                ["nickname"] = pet["nickname"].Copy(),
            });
        }
    }

    [OnMultiplayer("savePetLook")]
    private void Look(Player from, JsonObject message)
    {
        string index = message.Text("petIndex");
        if (from.Account.State.Section("pets").Object(index) is not { } pet || Looks.Clean(message.Object("look")) is not { } look)
        {
            return;
        }

        // Dirt follows from the pet's walks, and foam is gone in a moment.
        look.Remove("Dirt");
        look.Remove("Cleaning");
        if (Looks.Item(look, "Skin") != Looks.Item(pet.Section("look"), "Skin")
            || look.Any(part => part.Key != "Skin" && !IsSpare(from.Account, index, part.Key, Looks.Item(look, part.Key))))
        {
            Refuse(message, "not the pet's fur, or clothes that the player can't spare");
            return;
        }

        pet["look"] = look;
        from.Place?.TellOthers(from, new JsonObject
        {
            ["command"] = "newPetLook",
            ["userID"] = from.Id,
            ["petIndex"] = index,
            ["petID"] = Pets.IsoId(from.Account, index),
            ["look"] = look.Copy(),
        });
    }

    [OnMultiplayer("cleaningPet")]
    private void Clean(Player from, JsonObject message) => Care(from, message, "soapPet", "successfullyCleanedPet", pet =>
    {
        JsonObject status = pet.Section("status");
        status["isWalked"] = "n";
        status["walkingCount"] = 0;
        pet.Section("look").Remove("Dirt");
    });

    [OnMultiplayer("vetPet")]
    private void Heal(Player from, JsonObject message) => Care(from, message, "pillPet", "successfullyVetPet", pet =>
    {
        JsonObject status = pet.Section("status");
        status["isSick"] = "n";
        status["sickCount"] = 0;
    });

    [OnData("trainingPet")]
    private void Train(Player from, JsonObject message)
    {
        string trick = message.Text("action");
        if (trick is not ("lay" or "jump" or "givePaw" or "sit")
            || from.Account.State.Section("pets").Object(message.Text("petIndex")) is not { } pet)
        {
            return;
        }

        JsonObject skill = pet.Section("skills").Section(trick);
        if (skill.Number("level") >= HighestSkill || skill.Number("time") > Now
            || foods.FirstOrDefault(food => Belongings.Take(from.Account, food)) is null)
        {
            return;
        }

        skill["level"] = skill.Number("level") + 1;
        skill["time"] = Now + TrainingRest;
        from.TellData(new JsonObject
        {
            ["command"] = "successfullyTrainedPet",
            ["thingsInventoryUnity"] = Belongings.ThingsOf(from.Account),
            ["pets"] = from.Account.State["pets"].Copy(),
        });
    }

    private static void Care(Player from, JsonObject message, string thing, string reply, Action<JsonObject> help)
    {
        string index = message.Text("petIndex");
        if (from.Account.State.Section("pets").Object(index) is not { } pet || !Belongings.Take(from.Account, thing))
        {
            return;
        }

        help(pet);
        var news = new JsonObject
        {
            ["command"] = reply, ["userID"] = from.Id, ["petIndex"] = index, ["petID"] = Pets.IsoId(from.Account, index),
        };
        from.Place?.TellOthers(from, news);
        var own = (JsonObject)news.DeepClone();
        own["thingsInventoryUnity"] = Belongings.ThingsOf(from.Account);
        from.Tell(own);
    }

    /// <summary>Clients count the walks, but only upwards: it takes soap to get clean and a pill to get well.</summary>
    private static void Keep(JsonObject pet, JsonObject status)
    {
        JsonObject kept = pet.Section("status");
        kept["isWalked"] = status.Text("isWalked") == "y" ? "y" : "n";
        kept["isSick"] = status.Text("isSick") == "y" || kept.Text("isSick") == "y" ? "y" : "n";
        foreach (string counter in new[] { "walkingCount", "sickCount" })
        {
            kept[counter] = Math.Max(kept.Number(counter), status.Whole(counter, 0, 1000) ?? 0);
        }
    }

    /// <summary>The owner has more of a thing than the other pets wear.</summary>
    private static bool IsSpare(Account owner, string index, string category, string item) =>
        owner.State.Section("buyedPetsClothes").Object(category).Object(item).Number("quantity")
        > owner.State.Section("pets")
            .Count(pet => pet.Key != index && Looks.Item((pet.Value as JsonObject).Object("look"), category) == item);

    private static bool Own(Player from, string index) => from.Account.State.Section("pets").ContainsKey(index);
}
