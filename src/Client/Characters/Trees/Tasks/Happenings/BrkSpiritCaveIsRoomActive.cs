namespace Murvel.Client.Characters;

/// <summary>A room of the spirit cave is being fought for.</summary>
public sealed class BrkSpiritCaveIsRoomActive : BrkConditional
{
    protected override bool Holds() => Context.Player.SpiritCaveModel.IsRoomActive;
}
