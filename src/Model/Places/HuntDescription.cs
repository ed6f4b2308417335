/*
 * Reads a hunt's texts once from its node; the members named as ids hold what the term getters
 * return for their keys.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The texts of a hunt.</summary>
public sealed class HuntDescription(RawNode node)
{
    public IReadOnlyList<string> SpeechIds { get; } = node.GetTerms("speech_ids");

    public IReadOnlyList<string> DirectionIds { get; } = node.GetTerms("direction_ids");

    public IReadOnlyList<string> TargetNameIds { get; } = node.GetTerms("target_name_ids");

    public string TargetChangedLocationId { get; } = node.GetTerm("target_changed_location_id");
}
