namespace Murvel.Client.Characters;

/// <summary>A run through the spirit cave is under way.</summary>
public sealed class BrkSpiritCaveIsActive : BrkConditional
{
    protected override bool Holds() => Context.Player.SpiritCaveModel.IsActive;
}
