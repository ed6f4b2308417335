using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Decorators;

namespace Murvel.Client.Characters;

/// <summary>A branch of a <see cref="BrkBranchSelector"/>, with the flag that asks for it.</summary>
public sealed class BrkBranch : SingleRunDecorator
{
    public SharedBool execution = new();
}
