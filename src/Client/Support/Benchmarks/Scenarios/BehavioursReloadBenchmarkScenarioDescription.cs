using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Creates a character with a behaviour again and again, to measure how long its trees take to load.</summary>
[TypeKey<BenchmarkScenarioDescription>("behaviours_reload")]
public sealed class BehavioursReloadBenchmarkScenarioDescription(string id, RawNode node) : BenchmarkScenarioDescription(id, node)
{
    public string BehaviourId { get; } = node.GetString("behaviour_id");

    public int Count { get; } = node.GetInt("count");

    public string AvatarId { get; } = node.GetString("avatar_id");

    /// <summary>Each character's trees are built anew.</summary>
    public bool DontUsePool { get; } = node.GetBool("dont_use_pool");

    /// <summary>The pool is filled before the first character comes.</summary>
    public bool LoadExpectationsImmediately { get; } = node.GetBool("load_expectations_immediately");

    /// <summary>The trees are loaded within one frame, and not in their turn.</summary>
    public bool SpawnImmediately { get; } = node.GetBool("spawn_immediately");

    public override RawNode ToJson()
    {
        var json = base.ToJson();
        json["behaviour_id"] = BehaviourId;
        json["count"] = Count;
        json["avatar_id"] = AvatarId;
        json["dont_use_pool"] = DontUsePool;
        json["load_expectations_immediately"] = LoadExpectationsImmediately;
        json["spawn_immediately"] = SpawnImmediately;
        return json;
    }
}
