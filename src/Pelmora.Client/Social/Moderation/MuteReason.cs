namespace Pelmora.Client;

/// <summary>Takes the chat away from a player for a time.</summary>
public sealed class MuteReason() : PunishmentForm(
    new(Command: "mute", Caption: "Mute", Panel: "ReasonMuteWindow", Reasons.OfMutes, HeadingY: 514, FirstRow: 463, CrossY: 509));
