namespace Pelmora.Client;

/// <summary>Sells the player the other gender.</summary>
public sealed class ChangeGender() : ChangeWindow("Gender")
{
    protected override void Lay()
    {
        string other = T(Me.Gender == "GenM" ? "FemaleGender" : "MaleGender");
        Heading("Change gender", y: 242);
        Label($"{T("Change gender desc1")}{other}? {T("Change gender desc2")}", (24, 134), (336, 100),
            Words with { Size = 19 }, name: "desc");
        Answers("Change", () => Offer("ChangeGender.png"), y: 22);
    }
}
