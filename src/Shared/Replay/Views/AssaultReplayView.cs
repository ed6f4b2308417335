/*
 * Carries the assault as one length-prefixed JSON string: Save serializes AssaultData to text, and
 * Load assigns the field anew from the parsed text.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Replay.Views;

/// <summary>The assault that is replayed.</summary>
public sealed class AssaultReplayView : ReplayView
{
    public AssaultData AssaultData = new();

    public override void Load(BinaryReader reader) => AssaultData = JsonToData.DeserealizeText<AssaultData>(reader.ReadString());

    public override void Save(BinaryWriter writer) =>
        writer.Write(DataUtil.DataToJsonStrStatic(DataToJsonGen.SerializeAssaultData, AssaultData));
}
