using System.Runtime.InteropServices;

namespace Pelmora;

/// <summary>Leads Ctrl+C and the system's wish to end the program to an orderly end.</summary>
internal sealed class EndSignals(Action end) : IDisposable
{
    private readonly PosixSignalRegistration[] signals =
        [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }
            .Select(signal => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            end();
        }))];

    public void Dispose()
    {
        foreach (PosixSignalRegistration signal in signals)
        {
            signal.Dispose();
        }
    }
}
