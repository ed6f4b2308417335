using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A survey for players in a range of story pass levels; both ends are included.</summary>
public sealed class QuestionnaireDescription(string id, RawNode node) : Description(id)
{
    public int PlayerBpMin { get; } = node.GetInt("player_bp_min");

    public int PlayerBpMax { get; } = node.GetInt("player_bp_max");

    public string Link { get; } = node.GetString("link");
}
