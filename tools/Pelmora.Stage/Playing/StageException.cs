namespace Pelmora.Stage;

/// <summary>What a sample asks for doesn't happen.</summary>
internal sealed class StageException(string message) : Exception(message);
