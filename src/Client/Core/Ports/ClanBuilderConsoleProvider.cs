using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Core;

/// <summary>Hands the models the console through which a location is built on.</summary>
public sealed class ClanBuilderConsoleProvider(GameManager manager) : BuilderConsoleProvider
{
    public override IBuilderConsole GetBuilderConsole(LocationModel location) => manager.WorldManager.GetBuilderConsole(location);

    /// <summary>The clan base's console.</summary>
    public override IBuilderConsole GetOrCreateConsole() => manager.ClanBuilderManager.GetOrCreateConsole();
}
