/*
 * Reads once, from its node, the mount's name, the sound of its unlocking, and the scale and
 * offset of a loot progress bar.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How the mount is shown in a scene.</summary>
public sealed class TransportView(RawNode node)
{
    public string Name { get; } = node.GetTerm("name");

    public string UnlockSound { get; } = node.GetAddress("unlock_sound");

    public float LootProgressBarScale { get; } = node.GetFloat("loot_progress_bar_scale");

    public Vector3 LootProgressBarOffset { get; } = node.GetVector3("loot_progress_bar_offset");
}
