namespace Murvel.Client.Characters;

/// <summary>Has the walkable ground rebuilt.</summary>
public sealed class BrkUpdateNavMesh : SimpleAction
{
    protected override void Apply() => Context.BattleController.UpdateNavMesh();
}
