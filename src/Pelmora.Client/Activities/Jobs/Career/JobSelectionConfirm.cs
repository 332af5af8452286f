namespace Pelmora.Client;

/// <summary>Asks once more before a profession is taken up, since the next change has to wait.</summary>
public sealed class JobSelectionConfirm : CareerWindow
{
    public string profession = "";

    public void Change()
    {
        if (SocketDataCommunication.Ask("selectProfession", ("profession", profession)) is not null)
        {
            QuestEvents.Report("getAJobAction");
            close();
        }
    }

    protected override IEnumerator Build()
    {
        yield return Await(() => profession != "");
        yield return Panel("ConfirmSelectJobWindow");
        Sheet("SelectProfession");
        Title(T(profession));
        Sprite? workplace = Art(profession + ".png");
        Picture(workplace, at: (270 - ((workplace?.Size.X ?? 0) / 2), 214), name: "professionIcon");
        Label(WithPriceOfChange("ConfirmSelectJob"), at: (34, 100), size: (472, 100), OnBlue(24), name: "desc");
        YellowButton("changeButton", at: (44, 28), T("Change"), Change);
        YellowButton("closeButton", at: (282, 28), T("Close"), close);
    }
}
