using Murvel.Platform.Stages;

namespace Murvel.Platform.Navigation;

/// <summary>The walkable ground of a stage.</summary>
public sealed class NavigationWorld
{
    private readonly Stage _stage;

    internal NavigationWorld(Stage stage) => _stage = stage;
}
