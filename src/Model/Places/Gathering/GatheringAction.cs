/*
 * Runs a single tool hit in two phases, wind-up and ending, driven by OnUpdate. OnInit picks the
 * tool with its two times and starts to watch for the resource's removal. When the wind-up is
 * over, TryHit wears the tool, damages the resource and lets Collect hand out items and
 * experience; when the ending is over, CallCompleted closes the action. Before the hit, early
 * steering, a missing or broken tool or a lost resource cancels it.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>One hit with a tool on a resource object, whose yield goes to the character. Each further hit is a new action.</summary>
public sealed class GatheringAction(CharacterModel character, LocationModel location, ResourceObjectModel resource, World world)
    : CharacterAction("gathering", character, world)
{
    /// <summary>The share of the wind-up during which steering still calls the hit off.</summary>
    private const float CancellableShare = 0.8f;

    private const float DropRadius = 0.5f;

    /// <summary>
    /// Counts the wind-up until the hit and then, less _startTime, the ending.
    /// </summary>
    private double _elapsedTime;
    private float _startTime;
    private float _endingTime;

    // The hit may remove the resource itself.
    private bool _withinGathering;
    private bool _gathered;

    public event Action<Tool>? OnGatherHit;
    public event Action<IRewardResult>? OnGatherCollect;

    public ResourceObjectModel Resource { get; } = resource;
    public Tool? Tool { get; private set; }

    private ResourceObjectDescription Design => Resource.Description;

    public override void CallCompleted()
    {
        Detach();
        base.CallCompleted();
    }

    protected override void OnInit()
    {
        // Without a tool both times are 0, so the first update goes straight to TryHit, which
        // refuses if there is still none.
        Tool = Resource.GetTool(Character);
        (_startTime, _endingTime) = Tool?.GetTimes(Character) ?? default;
        location.ResourceObjects.OnPreRemoved += HandleResourceObjectRemoved;
    }

    protected override void OnClear()
    {
        Detach();
        if (_gathered)
            return;

        // Set before Cancel, so that Cancel is not called twice should it lead back here.
        _gathered = true;
        Cancel();
    }

    protected override void OnUpdate(double dt)
    {
        // With a wind-up of 0.5 the limit is 0.4: steering at 0.39 cancels, at 0.41 no longer.
        var isCalledOff = !_gathered && Character.Movement.Direction != null && _elapsedTime < _startTime * CancellableShare;
        if (Character.States.IsIncapacitated || isCalledOff)
        {
            Cancel();
            return;
        }

        _elapsedTime += dt;
        Character.SetDirectionTo(Resource.Position);
        // A hit that succeeds falls through to the second check, so one long step can finish both
        // phases.
        if (!_gathered && _elapsedTime >= _startTime && !TryHit())
            Cancel();
        else if (_gathered && _elapsedTime >= _endingTime)
            CallCompleted();
    }

    private void Detach() => location.ResourceObjects.OnPreRemoved -= HandleResourceObjectRemoved;

    private void HandleResourceObjectRemoved(ResourceObjectModel removed)
    {
        // Removal by this action's own hit is expected; by anything else it cancels, during the
        // ending too.
        if (removed == Resource && !_withinGathering)
            Cancel();
    }

    private bool TryHit()
    {
        if (!location.CheckObjectPlacedToLocation(Resource) || Resource.CheckLivePoolDetached())
        {
            DevelopmentBuild.Error($"Gathering: {Design.Id} {Resource.InstanceId} with {Resource.Amount} left is not in the location");
            return false;
        }

        // Damage stays 1 unless the design collects by damage, and then a tool without a damage
        // value fails.
        var damage = 1;
        var byDamage = Design.InteractBehaviour is { CollectByDamage: true } or { CollectAllByDamage: true };
        // Asked again because the tool may have changed or broken during the wind-up.
        Tool = Resource.GetTool(Character);
        if (Tool is not { IsBroken: false } tool || (byDamage && !tool.TryGetToolDamage(out damage)))
            return false;

        _withinGathering = true;
        tool.Use(Character, Design.ToolDurabilityPriceMod);
        if (Character.IsPlayer && tool.IsBroken)
            World.Providers.Analytics.SendResourceSpend(tool.Description.Id, "broken", 1, "broken", "", tool.ToolRating?.Id ?? "");

        // Damage comes before Collect, which looks at the amount that is left.
        Resource.ApplyGathering(damage);
        Collect();
        OnGatherHit?.Invoke(tool);
        (_withinGathering, _gathered) = (false, true);
        // Keeps the overshoot: a hit at 0.52 with a start of 0.5 leaves 0.02 of the ending done.
        _elapsedTime -= _startTime;
        return true;
    }

    private void Collect()
    {
        IRewardResult? reward = null;
        // The first match wins, so CollectOnHit goes before the others. With only a collect-all
        // kind set, hits that leave something over match no case and give nothing.
        switch (Design.InteractBehaviour)
        {
            case { CollectOnHit: > 0 and var amount }:
                reward = Offer(_ => amount);
                // Three each of two items count as 6, even if the backpack takes fewer.
                GrantExperienceFor(Design.Stacks.Count * amount);
                break;
            case { CollectByDamage: true }:
                reward = Offer(Resource.GetAndAcquireAvailableAmount);
                GrantExperience(Resource.GetAndAcquireAvailableExperience());
                break;
            case { CollectAll: true } or { CollectAllByDamage: true } when Resource.Amount == 0:
                // A bag on the ground leaves reward null, so nothing is announced; the experience
                // is still granted.
                if (Design.Drop?.ResourceObject is { } bag)
                    DropOnGround(bag);
                else
                    reward = Offer(index => Design.Stacks[index].Count);
                GrantExperienceFor(Design.Stacks.Sum(entry => entry.Count));
                break;
        }

        // What nobody watches counts for nothing but the backpack.
        if (reward != null && OnGatherCollect != null)
            Announce(reward);
    }

    private void DropOnGround(ResourceObjectDescription bag) => location.Drop.SpawnResourceObjectDrops(
        Resource.Position, Resource.Rotation, bag, [.. Design.Stacks.SelectMany(entry => entry.Stack.CreateStacks(World, entry.Count))],
        DropRadius);

    /// <summary>Gives an amount of each of the resource's items, by its index. What doesn't fit is reported as the rest.</summary>
    private IRewardResult? Offer(Func<int, int> getAmount)
    {
        var results = new GatheringRewardResults();
        for (var i = 0; i < Design.Stacks.Count; i++)
        {
            var (item, amount) = (Design.Stacks[i].Stack, getAmount(i));
            if (amount <= 0)
                continue;

            Character.AddLimitedInventoryStackRewards(item, amount, out var offered, out var rest);
            results.Add(new LimitedInventoryStackRewardResult("inventory_stack", item.Id, offered, rest));
        }

        return results.Build();
    }

    private void Announce(IRewardResult reward)
    {
        OnGatherCollect?.Invoke(reward);
        World.WorldEventBus.SendGather(Character, Design.Id, reward);
        if (Character.IsPlayer)
            World.Providers.Analytics.SendResourceGained(reward, "location_drop", "floor");
    }

    /// <summary>
    /// With a base of 5, 2 per item and 6 items this gives 17.
    /// </summary>
    private void GrantExperienceFor(int items) => GrantExperience(Design.Experience + items * Design.ExperiencePerResource);

    private void GrantExperience(int experience)
    {
        // Hits by other characters, or by a player who has died, add no experience.
        if (experience > 0 && Character is { IsPlayer: true, IsDead: false })
            World.Player.AddExp(experience, "gather", Design.AnalyticsSubPlace);
    }
}
