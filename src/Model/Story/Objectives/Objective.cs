using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>
/// What a quest subject or a battle-pass task asks of the player. Both name a kind by the same "type" and read the same keys,
/// so each kind is one class: its design keys, and a counter that it makes for whoever pursues it.
/// </summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class Objective(RawNode node, References references)
{
    /// <summary>The progress that completes the objective.</summary>
    public int Amount { get; } = node.GetInt("amount", 1);

    /// <summary>Where the objective counts; empty for anywhere.</summary>
    public IReadOnlyList<string> LocationIds { get; } = node.GetIds<LocationHistoryDescription>("location_ids");

    public IReadOnlyList<string> ExcludeLocationIds { get; } = node.GetIds<LocationHistoryDescription>("exclude_location_ids");

    /// <summary>How the client looks for targets while the objective is pinned; null for the usual way.</summary>
    public PinnedTaskBehaviourDescription? CustomPinnedTaskBehaviour { get; } =
        node.GetNode("custom_pinned_task_behaviour", noFail: true) is { } custom
            ? references.Behaviours.Get<PinnedTaskBehaviourDescription>(custom.GetString("behaviour_id"))
            : null;

    public virtual ObjectiveUse Use => ObjectiveUse.Both;

    public static Objective Read(RawNode node, ObjectiveUse use, References references)
    {
        var objective = references.BuildTypedDescription<Objective>(node);
        node.Require(objective.Use.HasFlag(use), "type", $"only {(use == ObjectiveUse.Task ? "quests" : "tasks")} have this kind");
        node.Require(objective.Amount >= 0, "amount", "must not be negative");
        return objective;
    }

    public abstract ObjectiveCounter CreateCounter(IObjectiveOwner owner);

    /// <summary>Translates a term and fills in the objective's tokens, such as "{locationId}".</summary>
    public string Describe(string term, World world)
    {
        var arguments = new ObjectiveArguments(world.References, world.Providers.Localization);
        if (LocationIds is [var locationId, ..])
            arguments.AddLocation(locationId);
        CollectArguments(arguments);
        return LocalizationHelper.ReplaceTokens(world.Providers.Localization.GetTranslation(term), arguments.Tokens);
    }

    public bool CountsAt(string locationId) =>
        !ExcludeLocationIds.Contains(locationId) && (LocationIds.Count == 0 || LocationIds.Contains(locationId));

    /// <summary>Adds the kind's own tokens.</summary>
    protected virtual void CollectArguments(ObjectiveArguments arguments)
    {
    }
}
