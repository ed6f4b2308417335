/*
 * Reads the health bar settings from one design node at construction and keeps them unchanged.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>When health bars are shown.</summary>
public sealed class HealthbarView(RawNode node)
{
    public bool ShowOverAll { get; } = node.GetBool("show_over_all");
    public int FadeTime { get; } = node.GetInt("fade_time");
}
