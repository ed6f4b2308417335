namespace Murvel.Playing;

/// <summary>The way between the game and its server, which a test can cut.</summary>
public sealed class PlayNetwork() : DelegatingHandler(new SocketsHttpHandler())
{
    private int _underWay;

    /// <summary>Nothing reaches the server.</summary>
    public bool IsDown { get; set; }

    /// <summary>Is given each request's address and body. The server carries out those that it chooses, but their replies are lost.</summary>
    public Func<string, bool>? LosesReply { get; set; }

    /// <summary>Services of others, by host: each gets the path and the form, and answers with a JSON text.</summary>
    public Dictionary<string, Func<string, string, string>> Others { get; } = new()
    {
        ["login.example"] = (_, _) =>
            """{ "code": "1", "user_code": "ODO-4711", "verification_uri": "https://login.example/device", "expires_in": 600, "interval": 5 }""",
    };

    internal bool IsBusy => Volatile.Read(ref _underWay) > 0;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (IsDown)
            throw new HttpRequestException("The network is down.");

        Interlocked.Increment(ref _underWay);
        try
        {
            if (Others.TryGetValue(request.RequestUri!.Host, out var other))
            {
                var form = request.Content is { } content ? await content.ReadAsStringAsync(cancellationToken) : "";
                return new HttpResponseMessage { Content = new StringContent(other(request.RequestUri.AbsolutePath, form)) };
            }

            var isLost = LosesReply is { } loses
                && loses($"{request.RequestUri} {(request.Content is { } body ? await body.ReadAsStringAsync(cancellationToken) : "")}");
            var response = await base.SendAsync(request, cancellationToken);
            await response.Content.LoadIntoBufferAsync(cancellationToken);
            return isLost ? throw new HttpRequestException("The reply was lost.") : response;
        }
        finally
        {
            Interlocked.Decrement(ref _underWay);
        }
    }
}
