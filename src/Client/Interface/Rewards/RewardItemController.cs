/*
 * Draws one reward of any kind in a single cell. The Setup and Show methods each translate their
 * source into a RewardContent, and Apply alone writes it to the images, texts and ratings.
 * ContentOf and WithRating build the parts that several sources share. Init must come first, since
 * World and PassLevel read the manager; the tooltip is kept as a function and built only on
 * request.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The square cell that shows any kind of reward. Its template is <c>rewards/Item</c>.</summary>
public sealed class RewardItemController : ControllerBase, ITooltipInfoProvider, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Image _portraitIcon;
    [Authored] private Image _incognitoIcon;
    [Authored] private SceneObject _technologyIcon;
    [Authored] private DnaItemView _dnaItemView;
    [Authored] private Text _counter;
    [Authored] private Text? _name;
    [Authored] private InventoryCellRateController _inventoryCellRating;
    [Authored] private PetRatingController _petRating;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private PetRarityView _petBackgroundView;
    [Authored] private SceneObject _overlay;

    private GameManager _manager = null!;
    /// <summary>
    /// Replaced on each Apply, and null when the content has no tooltip.
    /// </summary>
    private Func<ITooltipModel?>? _tooltip;

    /// <summary>
    /// Read through the manager at each use, so a tooltip built later sees the world that is
    /// running then.
    /// </summary>
    private World World => _manager.RunningWorld;
    private int PassLevel => World.Player.BattlepassLevel;

    public void Init(GameManager manager) => _manager = manager;

    public void Dispose() => _tooltip = null;

    public void Disable() => Owner.SetActive(false);

    public ITooltipModel? GetTooltipModel() => _tooltip?.Invoke();

    /// <summary>
    /// Shows the reward's own amount, while ShowWithCustomCount takes a total from outside, such as
    /// a sum over equal rewards.
    /// </summary>
    public void Setup(RewardDescription reward, bool disabled) =>
        Apply(ContentOf(reward, reward.GetAmount()) with { HasOverlay = disabled });

    public void ShowWithCustomCount(RewardDescription reward, int count) => Apply(ContentOf(reward, count));

    public void ShowWithCustomCount(LootboxItemDescription reward, int count)
    {
        // A recipe for a technology is shown as that technology, and the count is left out.
        if (reward.Recipe?.Technology is { } technology)
        {
            SetupTechnology(technology);
            return;
        }

        var content = new RewardContent(reward.GetIcon(), reward.GetRarity(PassLevel), count)
        {
            CodexPet = reward.CodexPet,
            Tooltip = () => reward.GetTooltipModel(World),
        };
        Apply(WithRating(content, reward.Stack, reward.StackPreset, reward.PetPreset));
    }

    /// <summary>
    /// The record's copy drops the rating of stacks only. A pet preset keeps the PetRating that
    /// WithRating gave it.
    /// </summary>
    public void ShowRewardIcon(RewardDescription reward, bool petFromShop) => Apply(ContentOf(reward, reward.GetAmount()) with
    {
        StackRating = null,
        Tooltip = () => reward.GetTooltipModel(World, petFromShop),
    });

    public void Show(SingleRewardInfo reward) => Apply(new(reward.SpriteId, reward.Rarity, reward.Amount)
    {
        Tooltip = () => TooltipModel.BuildFromSingleRewardInfo(reward, World),
    });

    /// <summary>
    /// The tooltip is already built here, so the function merely returns it.
    /// </summary>
    public void ShowCustomIcon(string icon, ITooltipModel? tooltip, Rarity? rarity, int count = 1) =>
        Apply(new(icon, rarity, count) { Tooltip = () => tooltip });

    public void SetupFromPet(PetModel pet)
    {
        // A premium pet uses the shiny icon too, even when it isn't shiny itself.
        var look = pet.CharacterModel.Customization;
        Apply(new(pet.SkinDescription.GetIcon(look.IsShiny || look.IsPremium), RarityOf(pet.SkinDescription))
        {
            IsPet = true,
            IsPremium = look.IsPremium,
            PetRating = pet.GetRating(),
            Tooltip = () => new PetTooltipModel(pet),
        });
    }

    public void SetupFromDna(PetCodexRecordDescription codexPet, int dnaAmount) =>
        Apply(new(null, RarityOf(codexPet.PetSkin), dnaAmount)
        {
            CodexPet = codexPet,
            Tooltip = () => new MurvelDnaTooltipModel(codexPet),
        });

    /// <param name="explored">A species that the player has never had is only an outline.</param>
    public void SetupFromEggPreset(PetPresetDescription preset, bool explored) =>
        Apply(new(preset.PetSkin.GetIcon(isShiny: false), explored ? RarityOf(preset.PetSkin) : null)
        {
            IsPet = true,
            IsIncognito = !explored,
        });

    public void ShowGoldReward(int amount) => ShowIconReward(World.References.ResourceViewDescriptions["gold"].Icon, amount, Rarity.Common);

    public void ShowStackReward(InventoryStackDescription stack, int count, Rarity rarity) =>
        Apply(WithRating(
            new(stack.Sprite, rarity, count) { Tooltip = () => TooltipModel.BuildFromId(stack.Id, World) }, stack, null, null));

    public void ShowIconReward(string icon, int count, Rarity rarity) => Apply(new(icon, rarity, count));

    /// <summary>
    /// The cast relies on the technology's rarity number matching the values of Rarity.
    /// </summary>
    public void SetupTechnology(TechnologyDescription technology) => Apply(new(technology.Icon, (Rarity)technology.Rarity)
    {
        Name = technology.GetLocalizedName(World),
        ShowTechnologyIcon = true,
        Tooltip = () => new TechnologyTooltipModel(technology, World),
    });

    /// <summary>
    /// Sets or hides each part of the cell, including those that the content doesn't use, so
    /// nothing of an earlier reward stays visible when a cell is filled again.
    /// </summary>
    public void Apply(in RewardContent content)
    {
        // Undoes an earlier Disable.
        Owner.SetActive(true);
        _tooltip = content.Tooltip;
        // At most one of the three images gets the icon: the portrait for a known pet, the outline
        // for an incognito one, the plain image for the rest. With CodexPet set and IsPet false,
        // all three stay empty and the DNA view takes over.
        _icon.ShowSprite(content is { IsPet: false, CodexPet: null } ? content.Icon : null);
        _portraitIcon.ShowSprite(content is { IsPet: true, IsIncognito: false } ? content.Icon : null);
        _incognitoIcon.ShowSprite(content.IsIncognito ? content.Icon : null);
        _dnaItemView.Owner.SetActive(content.CodexPet is not null);
        if (content.CodexPet is not null)
            _dnaItemView.Setup(content.CodexPet);

        // A pet or its DNA shows rarity on the pet background, so the common frame gets Unknown.
        // Other rewards colour the frame and hide that background.
        var (rarity, hasPet) = (content.Rarity ?? Rarity.Unknown, content.IsPet || content.CodexPet is not null);
        _cellCommon.Setup(hasPet ? Rarity.Unknown : rarity);
        _petBackgroundView.Owner.SetActive(hasPet);
        _petBackgroundView.Setup(rarity, isShiny: false, content.IsPremium);

        // Counts of 0 and 1 leave the counter blank, even if CountText is set. From 2 on,
        // CountText replaces the number; an empty CountText isn't null, so it hides the counter.
        _counter.Value = content.Count < 2 ? "" : content.CountText ?? content.Count.ToStringLookup();
        _name?.SetLocalizedText(content.Name ?? "");
        _technologyIcon.SetActive(content.ShowTechnologyIcon);
        _overlay.SetActive(content.HasOverlay);
        _inventoryCellRating.SetRate(content.StackRating, bigIconRequired: false);
        _petRating.SetActiveState(content.PetRating is not null);
        _petRating.SetIcon(content.PetRating?.Icon);
    }

    private static Rarity RarityOf(PetSkinDescription skin) => skin.GetAvatarView().Rarity;

    private RewardContent ContentOf(RewardDescription reward, int count)
    {
        // CountText has three cases: empty hides the counter, VIP days give a text such as the
        // term time_days filled with 7, and null lets Apply print the number.
        var content = new RewardContent(reward.GetIcon(World), reward.GetRarity(PassLevel), count)
        {
            Name = NameOf(reward),
            CountText = reward.HideCounter ? "" : reward.VipDays > 0 ? "time_days".ToLocalized(count) : null,
            CodexPet = reward.CodexPet,
            Tooltip = () => reward.GetTooltipModel(World),
        };
        return WithRating(content, reward.Stack, reward.StackPreset, reward.PetPreset);
    }

    /// <summary>
    /// The first match wins, so the order decides the name of a reward that fits several cases. A
    /// null leaves the name blank.
    /// </summary>
    private string? NameOf(RewardDescription reward) => reward switch
    {
        { Item: { } item } => item.GetName(PassLevel).ToLocalized(),
        { CodexPet: { } species } => "ui_reward_dna".ToLocalized(species.PetSkin.SkinName.ToLocalized()),
        { PetPreset: { } pet } => pet.PetSkin.SkinName.ToLocalized(),
        { MasteryToken: { } token } => token.Name.ToLocalized(),
        { HasGold: true } => World.References.BuiltInResourceViews.Gold.Name.ToLocalized(),
        { VipDays: > 0 } => World.References.BuiltInResourceViews.VipGlobal.Name.ToLocalized(),
        _ => null,
    };

    /// <summary>
    /// Adds the rating that fits the reward: a stack's comes before a pet's, and content with
    /// neither is returned unchanged.
    /// </summary>
    private RewardContent WithRating(
        RewardContent content, InventoryStackDescription? stack, InventoryStackPresetDescription? preset, PetPresetDescription? pet)
    {
        // A plain stack has no preset, so its rating is calculated with null for Flucts.
        if ((stack ?? preset?.Stack) is { } item)
            return content with { StackRating = item.CalculateRating(preset?.Flucts, World) };
        if (pet is null)
            return content;

        // A preset isn't a pet yet, so stats are worked out for it and the rating is taken from
        // their minimum. IsPet also moves the icon to the portrait image.
        var stats = World.Player.Pets.Pets.CreatePetPresetStats(pet, isWorkerPurchase: false, isCodexPurchase: false);
        return content with { IsPet = true, IsPremium = pet.IsPremium, PetRating = World.References.PetRatings.GetRating(stats.Min) };
    }
}
