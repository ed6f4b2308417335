using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Goes through the chests of the location.</summary>
public class BrkEnumerateLocationLoot : LocationEnumerator<LootObjectModel, SharedBrkLootObjectVariable>
{
    protected override IReadOnlyList<LootObjectModel> Source => Context.Location.LootObjects.GetValues();
}
