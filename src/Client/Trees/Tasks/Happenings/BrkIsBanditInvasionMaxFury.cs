namespace Murvel.Client.Trees.Tasks.Happenings;

/// <summary>An invasion can be prepared.</summary>
public sealed class BrkIsBanditInvasionMaxFury : BrkConditional
{
    protected override bool Holds() => Context.Player.Invasion.IsReadyForPreparation;
}
