using Murvel.Server.Core;

namespace Murvel.Server.Company;

/// <summary>What the clan connection understands from a player who has logged in.</summary>
public sealed class ClanRequestCatalogue
{
    private readonly Dictionary<Type, Func<string, object, Task<Func<ClanWork, object?>>>> _handlers = [];

    public ClanRequestCatalogue(IServiceProvider services)
    {
        foreach (var requests in Implementations.Create<IClanRequests>(services))
            requests.Register(this);
    }

    /// <param name="answer">
    /// Runs in a transaction, which a <see cref="ClanRefusal"/> undoes. The result is the reply; a one-way message has none.
    /// </param>
    public void Add<TRequest>(Func<ClanWork, TRequest, object?> answer) =>
        Add<TRequest, object?>(_ => Task.FromResult<object?>(null), (work, request, _) => answer(work, request));

    /// <param name="read">Fetches what the answer needs from elsewhere, by the player's uid: a transaction can't wait for it.</param>
    /// <inheritdoc cref="Add{TRequest}"/>
    public void Add<TRequest, TNeeded>(Func<string, Task<TNeeded>> read, Func<ClanWork, TRequest, TNeeded, object?> answer) =>
        _handlers.Add(typeof(TRequest), async (uid, request) =>
        {
            var needed = await read(uid);
            return work => answer(work, (TRequest)request, needed);
        });

    /// <exception cref="ClanRefusal">Nothing answers such a request.</exception>
    public Task<Func<ClanWork, object?>> PrepareAsync(string uid, object request) =>
        _handlers.GetValueOrDefault(request.GetType())?.Invoke(uid, request) ?? throw new ClanRefusal("unknown request");
}
