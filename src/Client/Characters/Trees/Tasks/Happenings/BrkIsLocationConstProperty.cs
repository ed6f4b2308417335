using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The location, its weather or the time of day has this property.</summary>
public sealed class BrkIsLocationConstProperty : BrkConditional
{
    public SharedString key = new();
    public SharedString value = new();

    protected override bool Holds() => Context.Location.GenConditions.Check(key.Text(), value.Text(), true);
}
