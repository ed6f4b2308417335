namespace Murvel.Shared.Replay.Views;

/// <summary>Something that a character wears or holds.</summary>
public sealed class CharacterEquipReplayView : ReplayView
{
    public string EquipStackId = "";
    public int Amount;

    /// <summary>0 for what doesn't wear out.</summary>
    public int Durability;

    public override void Load(BinaryReader reader)
    {
        EquipStackId = reader.ReadString();
        Amount = reader.ReadInt32();
        Durability = reader.ReadInt32();
    }

    public override void Save(BinaryWriter writer)
    {
        writer.Write(EquipStackId);
        writer.Write(Amount);
        writer.Write(Durability);
    }
}
