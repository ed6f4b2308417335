namespace Murvel.Client.Characters;

/// <summary>The storages at home would take something of what the player carries.</summary>
public sealed class BrkCanPutAllAnything : BrkConditional
{
    protected override bool Holds() => Context.World.GlobalMap.HomeBuilder?.BuilderPutAllHelperCanPlaceAnything() == true;
}
