/*
 * Adds optional pieces to the battle HUD and takes them away again, one toggle for each. Draw
 * compares a toggle with what exists now, and on a change calls the matching Switch method, which
 * works out for itself whether to build or to remove. The fields hold what was built, so that a
 * later call can find and dispose of it. Most pieces are copies of prefabs placed under the HUD
 * canvas, while the minimap pointer and the quest banners go through controllers the battle
 * already has.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Tools.Panels;

/// <summary>Parts that the game's own HUD does without.</summary>
public sealed class HudButtonsPanel(GameManager game) : IDebugPanel
{
    private DoubleAttackController? _secondAttack;
    private QuestsSideWidget? _trackedQuest;

    private SceneObject? _choice;
    private SceneObject? _chatTabs;
    private SceneObject? _raisedWorks;
    private StatusWidget? _works;
    private QuestsNotificationProvider? _questBanners;
    private MinimapPointerController? _pointer;
    private SceneObject? _clanButton;

    /// <summary>That of the location in which the banners were asked for.</summary>
    private BattleNotificationQueue? _bannerQueue;

    public string Name => "hud";

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true } battle)
            return;

        // Whether a piece counts as on is asked of the object itself and not of a separate flag,
        // so one that is no longer alive shows as off and can be built anew.
        if (IsSwitched(gui, "second attack button", _secondAttack.Alive()))
            SwitchSecondAttack(battle);
        if (IsSwitched(gui, "panel of the tracked quest", _trackedQuest.Alive()))
            SwitchTrackedQuest(battle);
        if (IsSwitched(gui, "murvels to choose from", _choice.Alive()))
            SwitchChoice(battle);
        if (IsSwitched(gui, "channels of the chat", _chatTabs.Alive()))
            SwitchChatTabs(battle);
        if (IsSwitched(gui, "works that the next rank raises", _raisedWorks.Alive()))
            SwitchRaisedWorks(battle);
        // The field keeps its pointer after removal, so being alive is not enough and IsActive is
        // asked as well.
        if (IsSwitched(gui, "pointer on the minimap", _pointer.Alive() && _pointer.IsActive))
            SwitchPointer(battle.BattleUiController.Container.MainUiController.Container.MinimapController);
        // Elsewhere than on the player's own clan base the toggle is not even drawn, as the first
        // condition fails.
        if (battle.Location.IsMyClanBase && IsSwitched(gui, "clan's button of its own grounds", _clanButton.Alive()))
            SwitchClanButton(battle);
        var banners = battle.BattleUiController.Container.BattleNotificationController.Queue;
        // A provider made for another location's queue counts as off here.
        if (IsSwitched(gui, "banners of quests", _questBanners is not null && _bannerQueue == banners))
            SwitchQuestBanners(battle, banners);
    }

    /// <summary>
    /// True only in the Draw in which the toggle was changed; the callers therefore flip the state
    /// and need not be told the new one.
    /// </summary>
    private static bool IsSwitched(PanelGui gui, string label, bool isThere) => gui.Toggle(label, isThere) != isThere;

    private void SwitchPointer(MinimapController minimap)
    {
        if (_pointer.Alive() && _pointer.IsActive)
        {
            minimap.RemoveMinimapPointer(_pointer);
            return;
        }

        _pointer = minimap.AddMinimapPointer();
        _pointer.SetPositionFromAngle(-90);
    }

    private void SwitchClanButton(BattleController battle)
    {
        if (_clanButton.Alive())
        {
            // The controller is disposed while its object still exists, and the object is
            // destroyed after that.
            _clanButton.Down<ClanSocialLocationHudButtonController>()[0].Dispose();
            _clanButton.Destroy();
            return;
        }

        _clanButton = Show("panels/ClanButton", battle);
        _clanButton.Down<ClanSocialLocationHudButtonController>()[0].Init(game, battle);
    }

    private void SwitchSecondAttack(BattleController battle)
    {
        if (_secondAttack.Alive())
        {
            _secondAttack.Dispose();
            _secondAttack.Owner.Destroy();
            return;
        }

        var hud = battle.BattleUiController.Container.MainUiController.Container;
        // Copied under the parent of the normal attack button, so both sit in the same part of the
        // HUD.
        var made = game.Stage.Assets.Load<SceneObject>("hud/Attack(kind=DoubleAttackController)")!.Copy(hud.AttackController.Owner.Parent);
        _secondAttack = made.Get<DoubleAttackController>()!;
        _secondAttack.Init(game, battle, hud.UseController);
        // Started after Init, since Work calls the button's update from its first step on.
        _secondAttack.Run(Work(_secondAttack));
    }

    /// <summary>It shows the quest that is tracked in the book, and is away during an invasion.</summary>
    private void SwitchTrackedQuest(BattleController battle)
    {
        if (_trackedQuest.Alive())
        {
            _trackedQuest.Dispose();
            _trackedQuest.Owner.Destroy();
            return;
        }

        _trackedQuest = game.AssetManager.Instantiate<QuestsSideWidget>("hud/TrackedQuest", battle.BattleUiController.Container.HudCanvas.Owner);
        _trackedQuest?.Init(game);
        _trackedQuest?.Enable(true);
    }

    /// <summary>Whoever is chosen comes along, once that is confirmed.</summary>
    private void SwitchChoice(BattleController battle)
    {
        if (_choice.Alive())
        {
            _choice.Destroy();
            return;
        }

        _choice = Show("panels/MurvelChoice", battle);
        // Shared by the handlers below: choosing writes it, and confirming reads whatever was
        // chosen last.
        var chosenId = "";
        var confirm = _choice.Down<CustomizationAcceptButton>()[0];
        confirm.UpdateText(isFirstLaunch: true);
        // Locked until a first choice releases it, so nothing can be confirmed before.
        confirm.SetLocked(true);
        confirm.Button.Clicked += () => game.RunningPlayer.Pets.Pets.AddPetFromReward(chosenId, topUpOffer: false, "developer", "choice");
        // Toggles and presets are paired in order until either runs out: with three toggles and
        // five presets, the first three are offered.
        foreach (var (toggle, preset) in _choice.Down<CustomizationPetToggle>().Zip(game.RunningWorld.References.PetsPresets.Values))
        {
            toggle.Init(preset);
            toggle.OnToggled += chosen =>
            {
                chosenId = chosen.Id;
                confirm.SetLocked(false);
            };
        }
    }

    private void SwitchChatTabs(BattleController battle)
    {
        if (_chatTabs.Alive())
        {
            _chatTabs.Destroy();
            return;
        }

        _chatTabs = Show("panels/ChatTabs", battle);
        // Tabs that are inactive in the prefab are included, and are paired with the public
        // channels in order.
        foreach (var (tab, channel) in _chatTabs.Down<ChatChannelViewController>(inactive: true).Zip(battle.ChatManager.PublicChannels))
        {
            tab.Activate(channel, channel.ChannelName);
            tab.ActivateChannel += chosen => game.UiManager.NotifyManager.ShowGood(chosen.ChannelName, tab.NoticePlace());
        }
    }

    /// <summary>Those of the first murvel that has a rank left, which the codex then allows.</summary>
    private void SwitchRaisedWorks(BattleController battle)
    {
        // Done in both directions, and before the panel that the widget was built into is
        // destroyed.
        _works?.Dispose();
        _works = null;
        if (_raisedWorks.Alive())
        {
            _raisedWorks.Destroy();
            return;
        }

        _raisedWorks = Show("panels/RaisedWorks", battle);
        _works = new StatusWidget(game, "developer")
            .AddPetSkills(game.Stage.Assets.Load<PetSkillController>("status/RaisedSkill")!, _raisedWorks, fromMerge: true);
        // If all murvels are at their highest rank, the panel stays up without one.
        if (game.RunningPlayer.Pets.Pets.AllPets.FirstOrDefault(static pet => !pet.IsMaxed) is not { } murvel)
            return;
        // Max lets the capacity rise but never fall: at rank 3 a capacity of 3 becomes 4, while 6
        // stays 6. It is set before the widget receives the murvel, and switching the panel off
        // does not take it back.
        murvel.CodexPetModel.SetRankCapacity(Math.Max(murvel.CodexPetModel.RankCapacity, murvel.Rank + 1));
        _works.SetPetModel(murvel);
    }

    /// <summary>Whichever comes first tells of a quest, so the place of the pinned task makes way.</summary>
    private void SwitchQuestBanners(BattleController battle, BattleNotificationQueue queue)
    {
        // Worked out before the fields are replaced below. A provider that belongs to another
        // queue is disposed and a new one made for this queue, so moving to a new location
        // switches the banners on and not off.
        var isOn = _questBanners is null || _bannerQueue != queue;
        _questBanners?.Dispose();
        (_questBanners, _bannerQueue) = isOn ? (new QuestsNotificationProvider(), queue) : (null, null);
        _questBanners?.Init(game.RunningWorld, queue);

        var pinned = battle.BattleUiController.Container.MainUiController.Container.QuestBookHudWidget;
        // The pinned task uses the hiding meant for invasions, and both calls are reversed when
        // the banners go.
        pinned.SetHiddenByInvasion(isOn);
        pinned.SetVisible(!isOn);
    }

    private SceneObject Show(string address, BattleController battle) =>
        game.Stage.Assets.Load<SceneObject>(address)!.Copy(battle.BattleUiController.Container.HudCanvas.Owner);

    /// <summary>
    /// Stands in for a frame loop: it updates the button, then yields until it is stepped again. It
    /// has no end of its own and goes on for as long as it is run.
    /// </summary>
    private static IEnumerator Work(DoubleAttackController button)
    {
        while (true)
        {
            button.CallUpdate();
            yield return null;
        }
    }
}
