using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how much of a resource the player has.</summary>
public sealed class BrkGetPlayerResource : SimpleAction
{
    public SharedString resource = new();
    public SharedDouble storeResult = new();

    protected override void Apply() => storeResult.Value = Context.Player.Resources[resource.Text()].Amount;
}
