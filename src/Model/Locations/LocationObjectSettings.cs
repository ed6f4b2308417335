namespace Murvel.Model.Locations;

/// <summary>The creation settings of one object; at most one kind is set.</summary>
public readonly record struct LocationObjectSettings(
    // Awaits LocationCharacters: the settings of a character.
     ResourceObjectSettings? ResourceObjectSettings, LootObjectSettings? LootObjectSettings);
