namespace Pelmora.Stage;

/// <summary>Complaints, bans and the moderators' tools.</summary>
internal sealed class ModerationSamples : Samples
{
    protected override Sample[] Windows =>
    [
        new("YouHasBeenBanned", _ => Main.instance.ShowBan(
            new Json { { "spam", 1 }, { "offensive language", 1 } }, "Be kind", GameManager.instance.m_time + 90_000)),
    ];
}
