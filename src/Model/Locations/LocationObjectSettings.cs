namespace Murvel.Model.Locations;

/// <summary>The creation settings of one object; at most one kind is set.</summary>
public readonly record struct LocationObjectSettings(
    CharacterSettings? CharacterSettings, ResourceObjectSettings? ResourceObjectSettings, LootObjectSettings? LootObjectSettings);
