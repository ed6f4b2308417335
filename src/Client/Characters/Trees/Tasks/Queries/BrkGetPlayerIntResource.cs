using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how many whole units of a resource the player has.</summary>
public sealed class BrkGetPlayerIntResource : SimpleAction
{
    public SharedString resource = new();
    public SharedInt storeResult = new();

    protected override void Apply() => storeResult.Value = (int)Context.Player.Resources[resource.Text()].Amount;
}
