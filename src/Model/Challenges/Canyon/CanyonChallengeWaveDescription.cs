/*
 * Reads one wave out of a configuration node, all in the constructor, and only serves the values
 * afterwards. The mob_pack string isn't kept as such: it goes with the references into a
 * CanyonChallengeMobPackDescription that belongs to this wave.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>One wave of the arena.</summary>
public sealed class CanyonChallengeWaveDescription : Description
{
    public CanyonChallengeWaveDescription(string id, RawNode node, References references)
        : base(id)
    {
        PresetId = node.GetString("preset_id");
        Name = node.GetTerm("name");
        Number = node.GetInt("number");
        IsRepeated = node.GetBool("is_repeated");
        ThreatIds = node.GetStringList("threat_ids");
        MobPack = new CanyonChallengeMobPackDescription(node.GetString("mob_pack"), references);
    }

    public string PresetId { get; }
    public string Name { get; }
    public int Number { get; }
    public bool IsRepeated { get; }
    public List<string> ThreatIds { get; }
    public CanyonChallengeMobPackDescription MobPack { get; }
}
