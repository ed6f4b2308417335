/*
 * Switches between two looks by the membership's state and keeps a tooltip model for whoever asks.
 * Init wires the click sound; Show and Hide bracket the time in which the look follows
 * OnActiveChanged. The tooltip is independent of that: the owner sets one itself or calls a setup
 * method, which gathers plain values and the VIP bonus into two property lists.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Says whether the player is a VIP; its tooltip says what that changes in this place.</summary>
public sealed class VipTagController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private SceneObject _active;
    [Authored] private SceneObject _inactive;

    private GameManager _manager = null!;
    private ITooltipModel? _tooltipModel;

    private World World => _manager.RunningWorld;

    private VipModel Vip => World.Player.Vips.Global;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), manager.SoundManager.PlayClickSound);
    }

    /// <summary>
    /// Ends the button's listener from Init; Hide ends the one on the membership.
    /// </summary>
    public void Dispose() => EndListening();

    public void Show()
    {
        // A second Show without a Hide would otherwise listen twice.
        Hide();
        ListenWhileShown(Vip, nameof(VipModel.OnActiveChanged), UpdateView);
        UpdateView();
    }

    public void Hide() => EndListeningWhileShown();

    public void UpdateView()
    {
        _active.SetActive(Vip.IsActive);
        _inactive.SetActive(!Vip.IsActive);
    }

    public void SetTooltip(ITooltipModel? tooltipModel) => _tooltipModel = tooltipModel;

    /// <summary>Tells how long workers go on while the player is away.</summary>
    public void SetupForAfk()
    {
        // Both lists use the same row name, so the bonus stands against the plain value it adds
        // to.
        const string Row = "vip_afk_time_simulation_period";
        var (stats, bonus) = (new TooltipPropertyList(World), new TooltipPropertyList(World));
        stats.Add(Row, TextHelper.ParsTime(World.References.AfkSimulation.SimulationPeriod, isShort: false));
        // A membership without AFK settings shows a bonus of zero time.
        bonus.Add(Row,
            "ui_item_stats_plus_format".ToLocalized(TextHelper.ParsTime(Vip.Description.AfkSimulation?.AfkSimulationPeriod ?? 0, false)));
        SetTooltip(new VipTooltipModel("pet_console_afk", stats, bonus, World));
        UpdateView();
    }

    /// <summary>Tells how much the feeder holds, and how many eat from it.</summary>
    public void SetupForFeeder()
    {
        // Comes before the search for a feeder, so the look is right even when there is none.
        UpdateView();
        var pets = World.Player.Pets;
        // Without a feeder there are no amounts to tell, and the tooltip model stays as it was.
        if (pets.Pets.GetPetFeederWorkbenchIfExists() is not { } feeder)
            return;
        var (stats, bonus) = (new TooltipPropertyList(World), new TooltipPropertyList(World));
        // The amounts are read now and not when the tooltip opens, so the method has to be called
        // again for newer numbers.
        stats.Add("pets_food_amount", "ui_slash_counter".ToLocalized((int)feeder.GetFoodAmount(), feeder.GetMaxFoodAmount()));
        stats.Add("pets_food_consumption", "ui_amount_per_day".ToLocalized(pets.PetWorkers.GetPetsHungerPerDayView));
        stats.Add("pets_workers_quantity",
            "ui_slash_counter".ToLocalized(pets.PetWorkers.WorkersList.Count, pets.PetWorkers.GetAvailableSlotsCount()));
        // A multiplier of 1, which changes nothing, stands in when the membership has no feeder
        // settings.
        bonus.Add("vip_pets_food_amount", Vip.Description.Feeder?.CapacityMultiplier ?? 1);
        SetTooltip(new VipTooltipModel("pet_feeder", stats, bonus, World));
    }

    public ITooltipModel? GetTooltipModel() => _tooltipModel;
}
