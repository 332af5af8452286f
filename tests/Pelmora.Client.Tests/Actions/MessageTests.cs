/*
 * Compares the messages that one action sends, in their order and with their fields, from its
 * start until it is over. The constructor gives the player what the actions ask for, and the test
 * starts one on the player, the guest or a pet, lets the player arrive and time run out. Words()
 * then turns each message into one line for the comparison.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

/// <summary>What goes out while something is done, word for word: the others and the world know nothing else of it.</summary>
public sealed class MessageTests : ActionTest
{
    /// <summary>
    /// Left out of the lines by Words(), which puts the command in front by itself.
    /// </summary>
    private static readonly string[] ofEveryMessage = ["command", "actionType", "requestTime", "locationID", "locationName", "locationType"];

    public MessageTests()
    {
        State["friendsList"] = Json.Parse("""{"8":""}""");
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse("""{"cook":{"charisma":1}}""");
        // One of each thing for the care of a pet.
        State["thingsInventoryUnity"] = Json.Parse("""{"petFood1":1,"soapPet":1,"pillPet":1}""");
        State["pets"] = Json.Parse("""{"0":{},"3":{"isWalking":"n","skills":{},"status":{"walkingCount":0,"isSick":"n"},"look":{}}}""");
    }

    /// <summary>The guest stands at 50, 50, and the pet at 45, 45. The ends of actions and the needs are left out.</summary>
    [Theory]
    [InlineData("7", "danceMaid", "actionOnPlayer actionID=7 animation=danceMaid")]
    [InlineData("8", "handshake", "actionOnOtherPlayer actionID=8 destX=53 destY=48 orientation=-1 animation=handshake")]
    [InlineData("8", "talking", "actionOnOtherPlayer actionID=8 destX=54 destY=47 orientation=-1 animation=talking",
        "upRelationships userID=8 action=talking")]
    [InlineData("8", "charisma", "actionOnOtherPlayer actionID=8 destX=54 destY=47 orientation=-1 animation=charisma",
        "upRelationships userID=8 action=talking", "tryUpSkill skillName=charisma")]
    [InlineData("8", "scare", "setEventValuteSnowed snowedID=8", "setSnowed snowedID=8",
        "actionOnOtherPlayer actionID=8 destX=40 destY=40 orientation=1 animation=scare")]
    [InlineData("Pet_3_7", "sit", "setPosition x=47 y=43 orientation=-1", "actionOnPet actionID=Pet_3_7 petIndex=3 action=sit",
        "trainingPet petIndex=3 action=sit")]
    [InlineData("Pet_3_7", "cleaning", "setPosition x=47 y=43 orientation=-1",
        "actionOnPet actionID=Pet_3_7 petIndex=3 action=cleaning", "cleaningPet petIndex=3 petID=Pet_3_7")]
    [InlineData("Pet_3_7", "vet", "setPosition x=47 y=43 orientation=-1", "actionOnPet actionID=Pet_3_7 petIndex=3 action=vet",
        "vetPet petIndex=3 petID=Pet_3_7")]
    public void It_is_told_who_does_what_with_whom_and_where(string with, string what, params string[] told)
    {
        // The target's id decides which kind of action is started: "7" is the player, "8" the
        // guest, and anything else a pet.
        if (with == "7")
        {
            Actions.setActionOnPlayer("7", what);
        }
        else if (with == "8")
        {
            Actions.setActionOnOtherPlayer("7", "8", what);
        }
        else
        {
            // The pet comes only in its own rows, and it is dirty or sick only where it is to be
            // washed or treated.
            AnthroPet pet = ComePet("7", "3", 45, 45);
            (pet.dirty, pet.sick) = (what == "cleaning" ? "y" : "n", what == "vet" ? "y" : "n");
            Actions.setActionOnPet("7", with, "3", what);
        }

        // Gestures begin on arrival, and what they bring is sent at their end, so both have to
        // pass. The 5.5 seconds outlast a talk, the longest of them.
        Arrive("7");
        Pass(5.5);
        // The whole list is compared, so an extra, missing or misplaced message fails. Scare, for
        // instance, tells of the snow before the action itself.
        Assert.Equal(told, Sent.Where(message => message["command"].Text is not ("cancelAction" or "setNeed")).Select(Words));
    }

    /// <summary>
    /// The fields keep the message's own order behind the command: "setSnowed" with a snowedID of
    /// "8" becomes "setSnowed snowedID=8".
    /// </summary>
    private static string Words(Json message) => string.Join(' ',
        message.Names.Except(ofEveryMessage).Select(name => $"{name}={message[name].Text}").Prepend(message["command"].Text));
}
