using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Trees no longer play videos; those that ask for one go on.</summary>
public sealed class BrkPlayVideo : InstantAction
{
    public SharedString path = new();

    protected override bool Try() => !path.IsEmpty();
}
