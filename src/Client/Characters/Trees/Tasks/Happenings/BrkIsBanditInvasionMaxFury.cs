namespace Murvel.Client.Characters;

/// <summary>An invasion can be prepared.</summary>
public sealed class BrkIsBanditInvasionMaxFury : BrkConditional
{
    protected override bool Holds() => Context.Player.Invasion.IsReadyForPreparation;
}
