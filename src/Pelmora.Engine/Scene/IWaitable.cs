namespace Pelmora.Engine;

/// <summary>Something that a routine can wait for beside frames, routines and enumerators.</summary>
public interface IWaitable
{
    /// <summary>True once the wait is over, for whatever reason.</summary>
    bool IsDone { get; }
}
