namespace Murvel.Client.Characters;

/// <summary>This is another clan's base.</summary>
public sealed class BrkIsLocationEnemyClanBase : BrkConditional
{
    protected override bool Holds() => Context.Location.IsEnemyClanBase;
}
