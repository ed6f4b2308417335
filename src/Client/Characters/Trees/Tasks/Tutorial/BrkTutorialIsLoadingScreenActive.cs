namespace Murvel.Client.Characters;

/// <summary>A location is being loaded.</summary>
public sealed class BrkTutorialIsLoadingScreenActive : BrkConditional
{
    protected override bool Holds() => Context.GameManager.GameSceneManager.IsLevelLoading();
}
