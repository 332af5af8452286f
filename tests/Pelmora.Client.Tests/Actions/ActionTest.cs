/*
 * Sets up the room that the action tests start from and gives them short words for what happens in
 * it. The constructor fills State first, then brings in both players and finally empties Sent, so
 * a test sees only its own commands. A test usually puts up furniture with Furnish, sends somebody
 * there with Use, lets time pass and reads Commands.
 */
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Acting;

/// <summary>A home with its owner "7", a guest "8", and whatever furniture a test puts up.</summary>
public abstract class ActionTest : RoomTest
{
    protected ActionTest()
    {
        State["locationID"] = "7";
        State["locationName"] = "Home";
        State["locationType"] = "room";
        State["gender"] = "GenF";
        State["needs"] = Json.Parse("""{"food":10,"talk":10,"soap":10,"game":10}""");
        State["locationData"] = Json.Parse("""
            {"id":{"7":1,"8":1},"position":{"7":{"x":40,"y":40,"orientation":1}},
             "action":{},"gender":{"7":"GenF","8":"GenM"},"wedding":{"8":[]}}
            """);
        Me = Come("7", 40, 40);
        Guest = Come("8", 50, 50);
        // One frame lets the newcomers settle before the commands sent so far are thrown away.
        Frame.Step(0.03);
        Sent.Clear();
    }

    protected Player Me { get; }

    protected Player Guest { get; }

    protected Player Come(string id, int x, int y)
    {
        SceneObject thing = Templates.Create("Player/Player");
        Engine.addIso(id, "Player", id, thing);
        Engine.setPositionPoint(id, x, y, 0);
        thing.Get<Player>()!.isoID = id;
        thing.Get<Player>()!.play("stay", true);
        return thing.Get<Player>()!;
    }

    /// <summary>One of somebody's pets.</summary>
    protected AnthroPet ComePet(string owner, string index, int x, int y)
    {
        string id = LocationDataManager.PetID(index, owner);
        SceneObject thing = Templates.Create("Pets/Anthro/AnthroPet");
        Engine.addIso(id, "Pet", id, thing);
        Engine.setPositionPoint(id, x, y, 0);
        AnthroPet pet = thing.Get<AnthroPet>()!;
        (pet.petIndex, pet.isoID) = (index, id);
        pet.play("stay", true);
        return pet;
    }

    /// <summary>
    /// The kind also serves as the piece's ID, and its name is the kind with a 1: "Chair" and
    /// "Chair1". Two pieces of one kind would therefore share an ID.
    /// </summary>
    protected FurnitureController Furnish(string kind, int x, int y)
    {
        Item(kind, kind + "1", 3, 3, 0);
        return Put(kind, kind + "1", kind, x, y);
    }

    /// <summary>Lets somebody use a piece and walk there.</summary>
    protected void Use(string playerID, string furniture)
    {
        Actions.setActionOnFurniture(playerID, furniture, 0, 0);
        Arrive(playerID);
    }

    /// <summary>
    /// Steps until the player has no destination left, for at most 200 × 0.05 = 10 seconds. It
    /// doesn't fail when the time runs out, and everybody else moves on in these frames too.
    /// </summary>
    protected void Arrive(string playerID)
    {
        for (int i = 0; i < 200 && Actions.actionsPosPool.ContainsKey(playerID); i++)
        {
            Frame.Step(0.05);
        }
    }

    /// <summary>The commands that went out since the last look, with what they are about.</summary>
    protected string Commands()
    {
        // Needs are written with their new value, as in "setNeed:food=12", other commands by name
        // alone. Reading empties Sent, so the next call starts afresh.
        string commands = string.Join(' ', Sent.Select(message =>
            message["command"].Text + (message.Find("needName") is { } need ? $":{need.Text}={message["needValue"].Text}" : "")));
        Sent.Clear();
        return commands;
    }

    protected string Needs() => string.Join(' ', State["needs"].Names.Select(name => name + State["needs"][name].Text));
}
