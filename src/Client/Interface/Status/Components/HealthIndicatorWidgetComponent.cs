/*
 * Redraws everything through UpdateView whenever health, regeneration or hunger changes. The front
 * bar shows health now, the rear one health after the pending healing; a null character empties
 * both.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A fill for health, and one behind it for the healing that is still to come. Who can't act is dimmed.</summary>
public sealed class HealthIndicatorWidgetComponent(Image healthIndicator, Image healthRegenIndicator, Image icon) : StatusWidgetComponent
{
    public override void OnHealthChanged(CharacterModel? character) => UpdateView(character);

    public override void OnRegenEffectAdded(CharacterModel? character) => UpdateView(character);

    public override void OnPetHealthFromHungerChanged(PetModel? pet) => UpdateView(pet?.CharacterModel);

    private void UpdateView(CharacterModel? character)
    {
        // Hunger dims only pets that work; a wound dims any character.
        var isDimmed = character is { States.Wounded.Activated: true } || PetOf(character) is { IsHungry: true, IsWorker: true };
        Fill(healthIndicator, character?.Stats.Health.Percent ?? 0);
        Fill(healthRegenIndicator, character is null ? 0 : GetShareAfterHealing(character));
        // Must follow Fill, which sets the bar's colour.
        healthIndicator.SetAlpha(isDimmed ? 0.5f : 1);
        icon.SetAlpha(isDimmed ? 0.6f : 1);
    }

    private static float GetShareAfterHealing(CharacterModel character)
    {
        var health = character.Stats.Health;
        var pending = character.CalculateAppliedHeal(character.StatusEffects.CalculateRemainingRegenAmountFromHealItem());
        // Negative health counts as 0 before healing is added. With 30 of 100 and 50 pending the
        // share is 0.8; with 90 pending it is capped at 1.
        var projected = Math.Min(Math.Max(0, health.Amount) + pending, health.Maximum);
        // This also returns 0 for a maximum of 0, before the division.
        return projected <= 1 ? 0 : (float)projected / health.Maximum;
    }

    private static void Fill(Image bar, float share)
    {
        bar.FillAmount = share;
        bar.SetColorWithSaveAlpha(StatusWidget.GetColorForHealthValue(share));
    }
}
