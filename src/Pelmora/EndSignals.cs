using System.Runtime.InteropServices;

namespace Pelmora;

/// <summary>
/// Leads Ctrl+C and the system's wish to end the program to an orderly end. Dispose of it last: Windows ends the program as soon as the
/// wish counts as heard.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    private readonly ManualResetEventSlim hasEnded = new();
    private readonly PosixSignalRegistration[] signals;

    public EndSignals(Action end) =>
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }
            .Select(signal => PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = true;
                end();
                hasEnded.Wait();
            }))];

    public void Dispose()
    {
        hasEnded.Set();
        foreach (PosixSignalRegistration signal in signals)
        {
            signal.Dispose();
        }
    }
}
