using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how far the run through the spirit cave has come.</summary>
public sealed class BrkSpiritCaveGetCurrentRoomIndex : SimpleAction
{
    public SharedInt result = new();

    protected override void Apply() => result.Value = Context.Player.SpiritCaveModel.RoomIndex;
}
