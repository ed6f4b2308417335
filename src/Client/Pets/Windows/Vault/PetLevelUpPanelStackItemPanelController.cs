using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The essence of a pet's element: how much there is, and how much of it the player means to give.</summary>
public sealed class PetLevelUpPanelStackItemPanelController : HudPart
{
    [Authored] private Button _button;
    [Authored] private Image _mainIcon;
    [Authored] private Text _essenceNameText;
    [Authored] private Text _stackAmount;
    [Authored] private Text _chargedStackAmount;
    [Authored] private Text _chargedExperience;
    [Authored] private GrayscaleImage _grayscaleImage;

    private PetModel? _pet;
    private StorageInventories? _inventories;

    /// <summary>One more was charged.</summary>
    public event Action? Clicked;

    /// <summary>Null without a pet, and for an element that has no essence.</summary>
    public InventoryStackDescription? Stack => Leveling.GetExperienceStack(_pet?.AvatarDescription.Element);

    [NotAuthored]
    public int ChargedStackCount { get; private set; }

    public int HeldAmount => Stack is { } stack ? _inventories?.StackAmount(stack.Id) ?? 0 : 0;

    public float ChargedExperience => ChargedStackCount * ExperiencePerItem;

    private PetLevelingModel Leveling => Player.Pets.PetLeveling;

    private float ExperiencePerItem => Leveling.GetExperienceStackExperienceAmount(_pet?.AvatarDescription.Element);

    public void Setup(PetModel? pet, StorageInventories? inventories)
    {
        (_pet, _inventories) = (pet, inventories);
        ChargedStackCount = Math.Min(ChargedStackCount, HeldAmount);
        UpdateView();
    }

    /// <summary>How many items give that much; none of an essence that gives nothing.</summary>
    public int CountFor(double experience) => ExperiencePerItem > 0 ? (int)MathF.Ceiling((float)experience / ExperiencePerItem) : 0;

    public void Charge(double neededExperience) =>
        ChargedStackCount = Math.Max(ChargedStackCount, Math.Min(HeldAmount, CountFor(neededExperience)));

    public void ResetCharge() => ChargedStackCount = 0;

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), OnButtonClicked);

    private void UpdateView()
    {
        var left = HeldAmount - ChargedStackCount;
        _mainIcon.SetSprite(Stack?.Sprite ?? "icon/potion");
        _essenceNameText.SetTerm(Stack?.GetName(Player.BattlepassLevel) ?? "ui_pet_essence");
        _stackAmount.SetLocalizedText(
            (_pet is null ? "ui_pet_choose" : HeldAmount == 0 ? "ui_pet_no_essence" : "ui_pet_essence_left").ToLocalized(left));
        _chargedStackAmount.ShowNumber(ChargedStackCount, "×");
        _chargedExperience.SetLocalizedText("ui_pet_experience_gain".ToLocalized((int)ChargedExperience));

        var isCapped = _pet is not null && Leveling.CheckLevelCapReached(_pet, ChargedExperience);
        var chargeAlpha = HeldAmount == 0 || isCapped ? 0.5f : 1;
        _chargedStackAmount.SetAlpha(chargeAlpha);
        _chargedExperience.SetAlpha(chargeAlpha);
        _grayscaleImage.SetGrayscaleActive(_pet is null);

        var reason = _pet is null ? "ui_pet_choose"
            : isCapped ? "ui_pet_essence_enough"
            : HeldAmount == 0 ? "ui_pet_no_essence"
            : null;
        _button.SetBlocked(reason?.ToLocalized());
    }

    private void OnButtonClicked()
    {
        if (ChargedStackCount >= HeldAmount)
            return;

        ChargedStackCount++;
        UpdateView();
        Clicked?.Invoke();
    }
}
