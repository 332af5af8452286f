namespace Pelmora.Client;

/// <summary>Shuts a player out of the game for a time.</summary>
public sealed class BanReason() : PunishmentForm(
    new(Command: "ban", Caption: "Ban", Panel: "ReasonBanWindow", Reasons.OfComplaints, HeadingY: 631, FirstRow: 576, CrossY: 631));
