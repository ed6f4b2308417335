namespace Murvel.Client.Trees.Tasks.Tutorial;

/// <summary>The tutorial is not skipped.</summary>
public sealed class BrkTutorialEnabled : BrkConditional
{
    protected override bool Holds() => Context.GameManager.CheckTutorialEnabled(checkInitialForPlatform: false);
}
