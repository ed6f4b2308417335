namespace Murvel.Client.Core;

/// <summary>A wish to switch scenes.</summary>
/// <param name="id">Empty: the current scene is unloaded, and no other follows.</param>
public sealed class RequestScene(string id)
{
    public string Id { get; } = id;

    /// <summary>Done once the wish is fulfilled.</summary>
    public AsyncValue GetLoadScene { get; } = new($"get_load_scene({id})", null, null);
}
