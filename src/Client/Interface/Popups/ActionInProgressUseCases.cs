/*
 * Supplies the keys under which `IngameMaintenance` records who is waiting. That set compares by
 * reference, so each property creates its object once and returns the same one ever after. A lock
 * isn't counted: taken twice under one key, it is gone after the first release, which is why
 * independent waits need keys of their own.
 */
namespace Murvel.Client.Interface;

/// <summary>Why the player has to wait: one lock for each reason.</summary>
public sealed class ActionInProgressUseCases
{
    public object LeaderBoardDialog { get; } = new();

    public object Offerwall { get; } = new();

    public object Ads { get; } = new();

    public object Trader { get; } = new();

    public object Shop { get; } = new();

    public object TelegramAuth { get; } = new();

    public object SaveDeadLine { get; } = new();

    public object ClanDialog { get; } = new();

    public object FacebookDeviceLogin { get; } = new();

    public object CanyonChallenge { get; } = new();

    public object SpiritCaveChallenge { get; } = new();

    public object PetMerge { get; } = new();

    public object Teleport { get; } = new();

    public object ArenaRetry { get; } = new();

    public object FreeVip { get; } = new();

    public object AfkX2 { get; } = new();

    public object BattlepassBuyLevel { get; } = new();

    public object Customization { get; } = new();

    public object BattlepassCollectRewards { get; } = new();
}
