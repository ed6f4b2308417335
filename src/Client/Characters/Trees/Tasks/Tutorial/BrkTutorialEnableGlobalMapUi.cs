using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>On the world map: shows what has nothing to do with choosing a place, and lets the player move the map.</summary>
public sealed class BrkTutorialEnableGlobalMapUi : SimpleAction
{
    public SharedBool otherUi = new();
    public SharedBool cameraDrag = new();

    protected override void Apply() =>
        Context.GlobalMapController.GlobalMapUiController.Container.GlobalMapTutorialUiController.EnableGlobalMapUi(otherUi.Value, cameraDrag.Value);
}
