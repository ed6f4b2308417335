/*
 * Holds the settings of a creature item, each bound to its node key by DescrKey, on top of those
 * from GenItemDescrView. Its spawn points are Point objects below it. As an IGizmosRedirect it is
 * also drawn as selected when one of those points is.
 */
using System.ComponentModel.DataAnnotations;
using Murvel.Platform.Rendering;
using Murvel.Shared.Factories;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A creature.</summary>
[TypeKey<GenNodeComponentDescrView>("avatar")]
public sealed class AvatarGenItemDescrView : GenItemDescrView, IGizmosRedirect
{
    private static readonly Color PointColor = new(0, 1, 0);

    [DescrKey("behaviour_id")]
    public string Behaviour { get; set; } = "";

    [DescrKey("behaviour_relation_id")]
    public string BehaviourRelation { get; set; } = "";

    [DescrKey("avatar_view_id")]
    public string AvatarViewId { get; set; } = "";

    [DescrKey("reward_id")]
    public string RewardId { get; set; } = "";

    [DescrKey("stack_collection_id")]
    public string StackCollectionId { get; set; } = "";

    [DescrKey("set_level")]
    public List<int> SetLevel { get; set; } = [];

    /// <summary>
    /// The setter stores a negative value as 0, so -3 becomes 0, and keeps larger ones as given.
    /// </summary>
    [DescrKey("rank")]
    [Range(1, 25)]
    public int Rank { get; set => field = Math.Max(value, 0); } = 1;

    [DescrKey("health_fluct_min_override")]
    [Range(0, 80)]
    public int HealthFluctMinOverride { get; set => field = Math.Max(value, 0); }

    [DescrKey("strength_fluct_min_override")]
    [Range(0, 80)]
    public int StrengthFluctMinOverride { get; set => field = Math.Max(value, 0); }

    /// <summary>
    /// Draws nothing while SpawnPoints is off. The points are green whatever colour the settings
    /// give to avatars.
    /// </summary>
    protected override void DrawSelectedSelf(Gizmos gizmos)
    {
        if (!Services.GizmosSettings.SpawnPoints)
            return;
        foreach (var point in ActiveChildren<Point>())
            point.DrawGizmos(gizmos, PointColor);
    }
}
