namespace Murvel.Client.Characters;

/// <summary>Retired: old trees still load, but it only fails.</summary>
public sealed class BrkTutorialGetStorageQuestTargetRecipe : InstantAction
{
    protected override bool Try() => false;
}
