namespace Murvel.Client.Characters;

/// <summary>Provokes an invasion.</summary>
public sealed class BrkBanditInvasionSetMaxFury : SimpleAction
{
    protected override void Apply() => Context.Player.Invasion.TutorialSetMaxFury();
}
