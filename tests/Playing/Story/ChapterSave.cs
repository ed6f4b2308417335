using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Worlds;
using Murvel.Worlds.Story;

namespace Murvel.Playing.Story;

/// <summary>Turns what the model's player has reached into a data folder, from which <c>./play --data</c> goes on.</summary>
public static class ChapterSave
{
    /// <summary>What the first fights teach, and what the profile keeps of it. Each new kind of blow is still explained.</summary>
    private static readonly (string Advice, string IsHeard)[] FirstFights =
    [
        ("advice_dodge", "consoled"), ("advice_strike", "has_dodged"), ("advice_return", "was_counselled"), ("advice_leave", "was_counselled"),
        ("advice_choice", "was_counselled"), ("advice_overgrown", "was_counselled"), ("advice_weary", "was_counselled"),
        ("advice_curled", "was_counselled"), ("advice_grip", "was_counselled"), ("advice_wall", "was_counselled"),
    ];

    /// <summary>The real game loads the progress and saves it, and its server books the player's gold entry by entry.</summary>
    /// <exception cref="PlayException">The server refuses an entry, or comes to another sum.</exception>
    public static void Write(ModelStoryPlayer player, string folder)
    {
        if (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
            throw new IOException($"{folder} isn't empty, and may hold somebody's progress.");

        player.ClaimAll();
        player.Refresh();
        StandAtGate(player.Test);
        FillPocket(player.Test);
        TakeTinkersBlade(player.Test);
        using var play = new PlaySession(new PlayOptions { From = player.Test, Folder = folder, Tutorial = true, Draws = false });
        if (play.World.QuestSystem.GetActiveQuests().FirstOrDefault(static quest => quest.Description.Category == QuestCategory.Main) is { } story
            && story.GetOpenSubject() is { } step)
            play.World.BattlepassSystem.PinnedTask.Pin(story, step);
        // Who has played for that long has heard of the seasons under way.
        foreach (var ladder in play.Game.LadderManager.Ladders)
            play.Game.LadderManager.SetStartLadderNotified(ladder);
        // And has looked at their murvels, learnt how to fight, and seen what came by post.
        foreach (var pet in play.Player.Pets.Pets.AllPets)
            pet.SetIsNew(false);
        foreach (var (advice, isHeard) in FirstFights)
            play.World.BehaviourScenarioStates.GetOrCreateState(advice).Bool[isHeard] = true;
        play.Player.ShopInbox.SetWatched(isShop: true);
        play.Player.ShopV2Model.SetWatchedEverything();
        var expected = 0;
        foreach (var entry in player.Ledger)
        {
            Book(play, entry);
            expected += entry.Gold;
            if (play.GoldOnServer != expected)
                throw new PlayException($"After {entry} the server has {play.GoldOnServer} gold, not {expected}.");
        }

        // The words on the ticket come soon after it.
        if (play.Player.Vips.Global.IsActive)
            play.World.BehaviourScenarioStates.GetOrCreateState("lesson_ticket").Bool["was_found"] = true;
    }

    /// <summary>Whoever has just pulled a season's pin stands at the gate that it has opened.</summary>
    private static void StandAtGate(TestWorld test)
    {
        var next = test.World.QuestSystem.GetActiveQuests().Select(static quest => quest.GetOpenSubject()?.Description.Objective)
            .OfType<VisitLocationObjective>().FirstOrDefault()?.LocationIds[0];
        var here = test.World.GlobalMapMovement.GlobalMapLocationDescription.Id;
        string Name(string? id) => id?.Split('_')[^1] ?? "";
        if (test.References.NavigationMapRoutes.ContainsKey($"{Name(next)}_to_{Name(here)}"))
            test.Travel($"{Name(next)}_to_{Name(here)}");
    }

    /// <summary>The model's player only changes weapons for those of a later tier. Anybody else wears the better blade that they were given.</summary>
    private static void TakeTinkersBlade(TestWorld test)
    {
        if (test.Player.Character.EquipCells.WeaponCell is { Stack.Id: "mur_weapon_melee_sword_1_common" }
            && QuestStatusRequirement.Check("mur_quest_story_t1_mill", QuestStatus.RewardCollected, "", QuestSubjectStatus.None, test.World))
            test.Wear("mur_weapon_melee_sword_1_survey");
    }

    /// <summary>The model's player takes one murvel along. Whoever has played for that long has a full team, and the strongest of it out.</summary>
    private static void FillPocket(TestWorld test)
    {
        var (pets, pocket) = (test.Pets, test.Pocket);
        foreach (var pet in pets.AllPets.Where(static pet => !pet.IsBoundWithWorkbench && !pet.IsWounded).OrderByDescending(static pet => pet.Level).ToList())
        {
            if (!pet.InPocket && !pocket.PocketLimitReached && !pocket.CheckSameInPocket(pet.ProtoPetDescription))
                pet.SetInPocket(pocket.GetNextFreePocketSlotId(), raisePocketChangedEvent: true);
        }
        pocket.TrySetInPocketAndCurrentPet(pocket.AllPets.MaxBy(static pet => pet.Level));
        pets.TrySpawnCurrentPet(true);
    }

    private static void Book(PlaySession play, GoldEntry entry)
    {
        var (wallets, isAnswered) = (play.Game.GoldShopManager.ServerWallets, false);
        Action answered = () => isAnswered = true;
        if (entry is GoldEntry.Claim claim)
            wallets.RequestGetBattlepassLevelReward(claim.Rewards, answered, answered);
        else if (entry is GoldEntry.Payment payment)
        {
            wallets.RequestWalletWithdrawal(
                new(payment.EntityType, payment.TransactionId, payment.EntityType, payment.Request, null), answered, answered);
        }
        play.UntilDone(() => isAnswered);
    }
}
