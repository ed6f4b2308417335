/*
 * Resolves fixed source ids once, at construction, so the pet sources must already be in the
 * references by then; other code takes a source from a property and needn't repeat its id.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>The sources of pets that the code names.</summary>
public sealed class BuiltinPetSourcesDescription(References references)
{
    public PetSourceDescription FromCatch { get; } = references.PetSources["from_catch"];
    public PetSourceDescription FromIncubator { get; } = references.PetSources["from_incubator"];
    public PetSourceDescription FromShop { get; } = references.PetSources["from_shop"];
    public PetSourceDescription FromBattlepass { get; } = references.PetSources["from_battlepass"];
    public PetSourceDescription FromTutorialInitial { get; } = references.PetSources["from_tutorial_initial"];
    public PetSourceDescription FromCodex { get; } = references.PetSources["from_codex"];
}
