/*
 * Shows the running player's name, level progress and health, and keeps them current. Show
 * subscribes to the events that can change these values, and all of them lead to the same local
 * Refresh, which Show also calls once for the first state. Hide ends the subscriptions and
 * detaches the health bar and the experience part, so the next Show can start with another player
 * or character.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>The player's name, experience and health.</summary>
public sealed class StatsPanelHealthController : ControllerBase
{
    [Authored] private Text _nameLabel;
    [Authored] private Text _healthLabel;
    [Authored] private HealthBarController _healthBar;
    [Authored] private ProgressBar _experienceProgressBar;
    [Authored] private PlayerExperienceController _experienceController;

    public void Show(GameManager manager)
    {
        var player = manager.RunningPlayer;
        var health = player.Character.Stats.Health;
        _experienceController.Init(manager);
        _healthBar.SetCharacter(player.Character);
        ListenWhileShown(player, nameof(player.OnSetPlayerName), (string _) => Refresh());
        ListenWhileShown(player, nameof(player.OnLevelProgressionChanged), Refresh);
        ListenWhileShown(player.Character, nameof(CharacterModel.OnLevelChanged), (int _, int _) => Refresh());
        ListenWhileShown(health, nameof(health.AmountChanged), (int _, int _) => Refresh());
        ListenWhileShown(health, nameof(health.MaximumChanged), Refresh);
        Refresh();

        void Refresh()
        {
            // The player's own name goes through NoParse before it becomes text; an empty name
            // gives way to a localized placeholder.
            _nameLabel.SetLocalizedText(player.Name.Length > 0 ? TextHelper.NoParse(player.Name) : "ui_stats_nameless".ToLocalized());
            _experienceProgressBar.Value = player.CurrentLevelProgression;
            // Health below zero is shown as zero: -5 of 100 reads "0/100".
            _healthLabel.Value = $"{Math.Max(0, health.Amount)}/{health.Maximum}";
        }
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _healthBar.SetCharacter(null);
        _experienceController.Dispose();
    }
}
