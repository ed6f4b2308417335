namespace Murvel.Server.Company;

/// <summary>What the clan connection understands from a player who has logged in.</summary>
public sealed class ClanRequestCatalogue
{
    private readonly Dictionary<Type, Func<ClanWork, object, object?>> _handlers = [];

    /// <param name="stores">What the constructors of the classes may ask for.</param>
    public ClanRequestCatalogue(params object[] stores)
    {
        var types = typeof(IClanRequests).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IClanRequests)));
        foreach (var type in types)
            ((IClanRequests)Activator.CreateInstance(type)!).Register(this);
    }

    /// <param name="answer">
    /// Runs in a transaction, which a <see cref="ClanRefusal"/> undoes. The result is the reply; a one-way message has none.
    /// </param>
    public void Add<TRequest>(Func<ClanWork, TRequest, object?> answer) => _handlers.Add(typeof(TRequest), (work, request) => answer(work, (TRequest)request));

    public Func<ClanWork, object?>? Find(object request) =>
        _handlers.TryGetValue(request.GetType(), out var handler) ? work => handler(work, request) : null;
}
