using Murvel.Shared.Factories;

namespace Murvel.Client.Core;

/// <summary>Chooses the client's classes by key. They register themselves with a <see cref="TypeKeyAttribute{TFamily}"/>.</summary>
public static class FactoryManager
{
    public static FactoryBuilder Factory { get; } = RegisteredKinds.AddTo(new FactoryBuilder());

    /// <summary>The class takes those of the arguments that it needs, in their order.</summary>
    public static T Build<T>(string key, params ReadOnlySpan<object?> arguments) => Factory.Build<T>(key, arguments);
}
