namespace Murvel.Client.Characters;

/// <summary>The tutorial is not skipped.</summary>
public sealed class BrkTutorialEnabled : BrkConditional
{
    protected override bool Holds() => Context.GameManager.CheckTutorialEnabled(checkInitialForPlatform: false);
}
