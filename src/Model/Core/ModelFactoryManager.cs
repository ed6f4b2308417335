using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// Chooses classes by the "type" of the design data. They register themselves with a <see cref="TypeKeyAttribute{TFamily}"/>.
/// </summary>
public static class ModelFactoryManager
{
    public static FactoryBuilder Factory { get; } = RegisteredKinds.AddTo(new FactoryBuilder());

    /// <summary>The class takes those of the arguments that it needs, in their order.</summary>
    public static T Build<T>(string key, params ReadOnlySpan<object?> arguments)
    {
        foreach (var argument in arguments)
        {
            if (argument is RawNode { Watcher: DesignAudit audit } node)
                audit.UseKind(node, typeof(T), key);
        }

        return Factory.Build<T>(key, arguments);
    }
}
