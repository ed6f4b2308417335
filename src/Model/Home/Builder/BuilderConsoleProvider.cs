using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>The port that hands out the console for a location. As it is, it has none.</summary>
public abstract class BuilderConsoleProvider
{
    /// <summary>The console of the clan base.</summary>
    public virtual IBuilderConsole? GetOrCreateConsole() => null;

    public virtual IBuilderConsole? GetBuilderConsole(LocationModel location) => null;
}

/// <summary>Serves a world that no client has been attached to.</summary>
public sealed class DummyBuilderConsoleProvider : BuilderConsoleProvider;
