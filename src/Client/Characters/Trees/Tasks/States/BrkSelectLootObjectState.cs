using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Selects the values that are saved with the tree's chest.</summary>
public sealed class BrkSelectLootObjectState : SelectStateTask
{
    protected override SessionState? Select() => Context.LootObjectController?.LootModel.ScenarioData;
}
