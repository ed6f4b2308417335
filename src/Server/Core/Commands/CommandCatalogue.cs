using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Finds all commands of the server and makes one of each.</summary>
public static class CommandCatalogue
{
    public static IReadOnlyDictionary<string, ICommand> Create(params object[] stores) =>
        Implementations.Create<ICommand>(stores).ToDictionary(command => CommandTypeDescription.GetRequest(command.Name));
}
