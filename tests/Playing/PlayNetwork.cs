namespace Murvel.Playing;

/// <summary>The way between the game and its server, which a test can cut.</summary>
public sealed class PlayNetwork() : DelegatingHandler(new SocketsHttpHandler())
{
    private int _underWay;

    /// <summary>Nothing reaches the server.</summary>
    public bool IsDown { get; set; }

    /// <summary>Is given each request's address and body. The server carries out those that it chooses, but their replies are lost.</summary>
    public Func<string, bool>? LosesReply { get; set; }

    internal bool IsBusy => Volatile.Read(ref _underWay) > 0;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (IsDown)
            throw new HttpRequestException("The network is down.");

        Interlocked.Increment(ref _underWay);
        try
        {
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
