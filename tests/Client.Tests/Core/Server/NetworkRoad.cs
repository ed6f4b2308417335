using System.Net;
using System.Text;

namespace Murvel.Client.Tests.Core;

/// <summary>The way to the server, with all that can go wrong on it.</summary>
public sealed class NetworkRoad() : DelegatingHandler(new SocketsHttpHandler())
{
    /// <summary>What happens to a request; none lets it pass. Given the command's name, the last part of the address.</summary>
    public Func<string, Trouble?> Troubles { get; set; } = _ => null;

    /// <summary>Every request that was sent, as its command's name.</summary>
    public List<string> Sent { get; } = [];

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var command = request.RequestUri!.Segments[^1];
        lock (Sent)
            Sent.Add(command);

        switch (Troubles(command))
        {
            case null:
                return await base.SendAsync(request, cancellationToken);
            case { Kind: TroubleKind.Away }:
                throw new HttpRequestException("Connection refused");
            case { Kind: TroubleKind.Silent }:
                await Task.Delay(Timeout.Infinite, cancellationToken);
                throw new InvalidOperationException();
            case { Kind: TroubleKind.LostReply }:
                using (await base.SendAsync(request, cancellationToken))
                    throw new HttpRequestException("Connection reset by peer");
            case { Kind: TroubleKind.Late }:
                var late = await base.SendAsync(request, cancellationToken);
                await Task.Delay(Random.Shared.Next(100), cancellationToken);
                return late;
            case { Kind: TroubleKind.Repeated }:
                using (await base.SendAsync(request, cancellationToken))
                    return await base.SendAsync(request, cancellationToken);
            case var reply:
                return new HttpResponseMessage(reply.Status) { Content = new StringContent(reply.Body, Encoding.UTF8) };
        }
    }
}

public enum TroubleKind
{
    /// <summary>Nobody answers at the address.</summary>
    Away,

    /// <summary>The connection stands, but no reply comes.</summary>
    Silent,

    /// <summary>The server does what it is asked, and the connection breaks before the reply.</summary>
    LostReply,

    /// <summary>The reply takes its time.</summary>
    Late,

    /// <summary>The server gets the request twice, and the second reply comes back.</summary>
    Repeated,

    /// <summary>Something else than the server replies.</summary>
    Reply,
}

public sealed record Trouble(TroubleKind Kind, string Body = "", HttpStatusCode Status = HttpStatusCode.OK)
{
    public static Trouble Reply(string body, HttpStatusCode status = HttpStatusCode.OK) => new(TroubleKind.Reply, body, status);
}
