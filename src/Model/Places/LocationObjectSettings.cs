using Murvel.Model.Characters;

namespace Murvel.Model.Places;

/// <summary>The creation settings of one object; at most one kind is set.</summary>
public readonly record struct LocationObjectSettings(
    CharacterSettings? CharacterSettings, ResourceObjectSettings? ResourceObjectSettings, LootObjectSettings? LootObjectSettings);
