using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Decorators;

namespace Murvel.Client.Characters;

/// <summary>A repeater whose utility is the value of a variable.</summary>
public sealed class BrkSelectUtilityFromVariable : Repeater
{
    public SharedDouble variable = new();

    public override float GetUtility() => (float)variable.Value;
}
