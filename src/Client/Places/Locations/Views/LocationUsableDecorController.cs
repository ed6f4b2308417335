using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that the player can use. What that does is up to the behaviour of its tag.</summary>
public sealed class LocationUsableDecorController : LocationDecorController, IUseTargetController
{
    [Authored] public string ControllerTag { get; private set; } = "";

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public bool CheckUse() => true;
}
