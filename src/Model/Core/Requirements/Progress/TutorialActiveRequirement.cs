/*
 * Negates the world's flag for the completed hard tutorial, read anew at each check, so the answer
 * flips once that flag is set.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The hard tutorial isn't complete yet.</summary>
[TypeKey<IRequirement>("tutorial_active")]
public sealed class TutorialActiveRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => !world.Tutorial.HardTutorialComplete;
}
