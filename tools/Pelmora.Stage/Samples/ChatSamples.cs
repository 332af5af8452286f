namespace Pelmora.Stage;

/// <summary>The chat and its stickers.</summary>
internal sealed class ChatSamples : Samples
{
    protected override Sample[] Windows =>
    [
    ];
}
