using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Finds all commands of the server and makes one of each.</summary>
public static class CommandCatalogue
{
    public static IReadOnlyDictionary<string, ICommand> Create(params object[] stores) =>
        typeof(ICommand).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ICommand)))
            .Select(type => Create(type, stores))
            .ToDictionary(command => CommandTypeDescription.GetRequest(command.Name));

    private static ICommand Create(Type type, object[] stores)
    {
        var arguments = type.GetConstructors().Single().GetParameters()
            .Select(parameter => stores.Single(parameter.ParameterType.IsInstanceOfType));
        return (ICommand)Activator.CreateInstance(type, arguments.ToArray())!;
    }
}
