using System.Net;

namespace Pelmora.Engine;

/// <summary>
/// An HTTP request that a routine can wait for: <c>yield return request</c>. It runs in the background and has no time-out of its own;
/// <see cref="Abort"/> ends it.
/// </summary>
public sealed class WebRequest : IWaitable, IDisposable
{
    private const int LargestBody = 256 * 1024 * 1024;

    private static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        ConnectTimeout = TimeSpan.FromSeconds(20),
        MaxConnectionsPerServer = 16,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        Proxy = MachineProxy.Instance,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private static int running;

    private readonly CancellationTokenSource abort = new();
    private volatile bool done;
    private volatile float progress;
    private volatile int received;

    private WebRequest(HttpRequestMessage message)
    {
        if (message.RequestUri is { } address && Addresses.IsSafe(address))
        {
            Interlocked.Increment(ref running);
            _ = Task.Run(() => Send(message));
        }
        else
        {
            Error = "the address isn't safe";
            done = true;
        }
    }

    /// <summary>How many requests are under way.</summary>
    public static int Running => Volatile.Read(ref running);

    public bool IsDone => done;

    /// <summary>The received part of the body, from 0 to 1; 0 while its length isn't known.</summary>
    public float Progress => done ? 1 : progress;

    /// <summary>How many bytes of the body have come.</summary>
    public int Received => received;

    /// <summary>The server's certificate was rejected.</summary>
    public bool IsUntrusted { get; private set; }

    /// <summary>The answer's status code; 0 when there was no answer.</summary>
    public int Status { get; private set; }

    /// <summary>What went wrong, or null for an answer with a status of success.</summary>
    public string? Error { get; private set; }

    public byte[] Body { get; private set; } = [];

    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    public static WebRequest Get(string address, params ReadOnlySpan<(string Name, string Value)> headers)
    {
        var message = new HttpRequestMessage(HttpMethod.Get, Target(address));
        foreach ((string name, string value) in headers)
        {
            // HttpClient counts some headers, such as "expires", as the body's and sends them only with one, even if it is empty.
            if (!message.Headers.TryAddWithoutValidation(name, value))
            {
                (message.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
            }
        }

        return new WebRequest(message);
    }

    /// <summary>Sends a form, its fields in the given order.</summary>
    public static WebRequest PostForm(string address, params ReadOnlySpan<(string Name, string Value)> fields)
    {
        var form = new List<KeyValuePair<string, string>>();
        foreach ((string name, string value) in fields)
        {
            form.Add(new(name, value));
        }

        return new WebRequest(new HttpRequestMessage(HttpMethod.Post, Target(address)) { Content = new FormUrlEncodedContent(form) });
    }

    public void Abort()
    {
        if (!done)
        {
            abort.Cancel();
        }
    }

    /// <summary>Ends the transfer. With <c>using</c>, that also happens when the routine is stopped.</summary>
    public void Dispose() => Abort();

    /// <summary>Hosts come from the settings: an invalid address gives a failed request, like a host that doesn't answer.</summary>
    private static Uri? Target(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? target) ? target : null;

    private async Task Send(HttpRequestMessage message)
    {
        try
        {
            using HttpRequestMessage sent = message;
            using HttpResponseMessage answer = await client.SendAsync(sent, HttpCompletionOption.ResponseHeadersRead, abort.Token);
            Status = (int)answer.StatusCode;
            Body = await Read(answer.Content);
            Error = answer.IsSuccessStatusCode ? null : $"{Status} {answer.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Error = "aborted";
        }
        catch (Exception error)
        {
            Error = NetFailure.Describe(error);
            IsUntrusted = NetFailure.IsUntrusted(error);
        }

        done = true;
        Interlocked.Decrement(ref running);
    }

    private async Task<byte[]> Read(HttpContent content)
    {
        long expected = content.Headers.ContentLength ?? 0;
        using Stream source = await content.ReadAsStreamAsync(abort.Token);
        var body = new MemoryStream((int)Math.Clamp(expected, 0, LargestBody));
        byte[] buffer = new byte[64 * 1024];
        int count;
        while ((count = await source.ReadAsync(buffer, abort.Token)) > 0)
        {
            body.Write(buffer, 0, count);
            if (body.Length > LargestBody)
            {
                throw new IOException("the answer is too large");
            }

            received = (int)body.Length;
            if (expected > 0)
            {
                progress = Math.Min(1, body.Length / (float)expected);
            }
        }

        return body.Length == body.Capacity ? body.GetBuffer() : body.ToArray();
    }
}
