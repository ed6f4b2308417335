/*
 * Builds the widget's components from the controls that a screen hands in. Each method wraps its
 * controls in a component and passes it to Add; shorter overloads fill in null or false and call a
 * fuller one. Where a component needs a list or a star controller, it is created here with the
 * widget's manager. Controls left null switch off the matching part of the component.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <content>The components that a screen can add. Each call returns the widget, so that calls chain.</content>
public sealed partial class StatusWidget
{
    public StatusWidget AddHealthIndicator(Image healthIndicator, Image healthRegenIndicator, Image iconView) =>
        Add(new HealthIndicatorWidgetComponent(healthIndicator, healthRegenIndicator, iconView));

    public StatusWidget AddHealthBarWithDigits(Image healthBar, Image healthBarBg, Text currentHealth, Text maxHealth, Text delimiter) =>
        Add(new HealthBarWithDigitsWidgetComponent(currentHealth, maxHealth, delimiter, healthBar, healthBarBg));

    /// <summary>
    /// Uses the same component as the health bar with digits, but passes null for both bars, so
    /// only the texts are given.
    /// </summary>
    public StatusWidget AddPetHealth(Text currentHealth, Text maxHealth, Text? delimiter = null) =>
        Add(new HealthBarWithDigitsWidgetComponent(currentHealth, maxHealth, delimiter, null, null));

    public StatusWidget AddElementEffectivenessView(SceneObject panel, Image elementIcon, TooltipProviderController? tooltipInfo = null) =>
        Add(new ElementEffectivenessWidgetComponent(panel, elementIcon, tooltipInfo));

    /// <summary>
    /// Forwards to the full overload without label, background or tooltip.
    /// </summary>
    public StatusWidget AddElementView(Image elementIcon, bool useRhombusIcon = false) =>
        AddElementView(elementIcon, null, null, useRhombusIcon);

    public StatusWidget AddElementView(Image elementIcon, Image elementBg) => AddElementView(elementIcon, null, elementBg, false);

    public StatusWidget AddElementViewBackground(Image elementBg) => AddElementView(null, null, elementBg, false);

    /// <summary>
    /// The other element overloads end here. Icon, label and background may each be null, so one
    /// component serves as icon, background or both.
    /// </summary>
    public StatusWidget AddElementView(
        Image? elementIcon, Text? elementLabel, Image? elementBg, bool useRhombusIcon, TooltipProviderController? tooltipInfo = null) =>
        Add(new ElementWidgetComponent(elementIcon, elementLabel, elementBg, useRhombusIcon, tooltipInfo));

    public StatusWidget AddElementBg(Image elementBg, Image? elementBgShiny = null, SceneObject? layoutPremium = null) =>
        Add(new ElementBackgroundWidgetComponent(elementBg, elementBgShiny, layoutPremium));

    public StatusWidget AddFightClassView(Image icon) => AddFightClassView(null, icon);

    public StatusWidget AddFightClassView(Text? title, Image icon) => Add(new AvatarFightClassWidgetComponent(title, icon));

    /// <summary>
    /// With a null or empty format the bare number is shown; otherwise the level is inserted into
    /// the format. Without a pet the label is emptied.
    /// </summary>
    public StatusWidget AddPetLevel(Text levelLabel, string? format = null) => Add(new PetLevelWidgetComponent(levelLabel, format));

    /// <summary>
    /// Bar, lock and tooltip may be null, but the caller has to say so, since none has a default.
    /// </summary>
    public StatusWidget AddPetLevelProgress(
        Text levelLabel, Text maxLevelLabel, Image? levelProgressBar, SceneObject? lockIcon, TooltipProviderController? tooltipInfo) =>
        Add(new PetLevelProgressWidgetComponent(levelLabel, maxLevelLabel, levelProgressBar, lockIcon, tooltipInfo));

    public StatusWidget AddLevelCapacity(Text text) => Add(new LevelCapacityStatusWidgetComponent(text));

    /// <summary>
    /// The controller supplies the bar and is also passed on itself; the overload with an image has
    /// only the bar.
    /// </summary>
    public StatusWidget AddPetHungerBar(PetHungerStatController hungerBar) =>
        Add(new PetHungerBarWidgetComponent(hungerBar.Bar, hungerBar));

    public StatusWidget AddPetHungerBar(Image hungerBar) => Add(new PetHungerBarWidgetComponent(hungerBar, null));

    public StatusWidget AddPetStatus(IStatusView view) => Add(new PetStatusWidgetComponent(view));

    public StatusWidget AddPetActivity(
        SceneObject root, Image activityIcon, Text? activityLabel, bool showInPocket, TooltipProviderController? tooltipInfo = null) =>
        Add(new PetActivityStatusWidgetComponent(root, activityIcon, activityLabel, showInPocket, tooltipInfo));

    public StatusWidget AddCurrentPetCheckMark(SceneObject checkMark) => Add(new CurrentPetCheckMarkWidgetComponent(checkMark));

    /// <summary>
    /// Forwards to the fuller overload with null for both icon backgrounds.
    /// </summary>
    public StatusWidget AddCharacterWorkStatus(
        SceneObject root, Image taskIcon, bool isMarker, IWidgetVisibilityProvider? visibilityProvider = null) =>
        AddCharacterWorkStatus(root, taskIcon, null, null, isMarker, visibilityProvider);

    public StatusWidget AddCharacterWorkStatus(
        SceneObject root, Image taskIcon, Image? taskIconBg, Image? taskIconWarningBg, bool isMarker,
        IWidgetVisibilityProvider? visibilityProvider = null) =>
        Add(new CharacterWorkStatusWidgetComponent(root, taskIcon, taskIconBg, taskIconWarningBg, isMarker, visibilityProvider));

    /// <summary>
    /// Takes the skin's normal icon and keeps the shiny variant; the tooltip version below can turn
    /// that variant off.
    /// </summary>
    public StatusWidget AddPetIcon(Image icon) => Add(new PetIconWidgetComponent(icon, fromTooltip: false, ignoreShiny: false));

    public StatusWidget AddPetIconFromTooltip(Image icon, bool ignoreShiny = false) =>
        Add(new PetIconWidgetComponent(icon, fromTooltip: true, ignoreShiny));

    /// <param name="nameLabel">Takes the name.</param>
    /// <param name="go">Shown only with a pet of the player's.</param>
    public StatusWidget AddPetName(Text nameLabel, SceneObject? go = null) => Add(new PetNameWidgetComponent(nameLabel, go, null, null));

    /// <summary>
    /// The icon object is active only while a pet of the player's is set. The strategy is required
    /// here because a click on the button does nothing without one.
    /// </summary>
    public StatusWidget AddPetName(Text nameLabel, Button renameButton, SceneObject? renameIconObject, IRenameStrategy renameStrategy) =>
        Add(new PetNameWidgetComponent(nameLabel, renameIconObject, renameButton, renameStrategy));

    public StatusWidget AddPetGender(Image genderIcon) => Add(new PetGenderWidgetComponent(genderIcon));

    /// <summary>
    /// The root has two uses: the star controller is built on it, and the component switches it on
    /// and off. Anything else placed under it is hidden together with the stars.
    /// </summary>
    public StatusWidget AddPetRank(SceneObject starsRoot, MurvelRankStarView starTemplate, TooltipProviderController? tooltip = null) =>
        Add(new PetRankWidgetComponent(starsRoot, new(manager, starsRoot, starTemplate), tooltip, fromRankUp: false));

    /// <summary>Shows the rank that a species reaches next.</summary>
    public StatusWidget AddPetRankUp(SceneObject starsRoot, MurvelRankStarView starTemplate) =>
        Add(new PetRankWidgetComponent(starsRoot, new(manager, starsRoot, starTemplate), null, fromRankUp: true));

    /// <summary>
    /// Adds a separate component for each view, so three views get three components that are
    /// updated independently. With an empty sequence the widget comes back unchanged.
    /// </summary>
    public StatusWidget AddPetRarity(params IEnumerable<PetRarityView> views) =>
        views.Aggregate(this, static (widget, view) => widget.Add(new PetRarityWidgetComponent(view)));

    /// <summary>
    /// The type of the views selects this overload. These get only a rarity, without shiny or
    /// premium, and fall back to Common when there is no avatar view.
    /// </summary>
    public StatusWidget AddPetRarity(params IEnumerable<BackRaritySpriteControllerBase> views) =>
        views.Aggregate(this, static (widget, view) => widget.Add(new PetRaritySpriteWidgetComponent(view)));

    /// <summary>
    /// The list created here belongs to the component, whose Dispose releases it. fromMerge changes
    /// only how an owned pet is shown; a codex record ignores it.
    /// </summary>
    public StatusWidget AddPetSkills(PetSkillController template, SceneObject parent, bool fromMerge) =>
        Add(new PetSkillsWidgetComponent(new(template, parent, manager), fromMerge));

    public StatusWidget AddPetAttacks(
        SceneObject root, TooltipPropertyViewController template, SceneObject? selectionFrameOverride = null) =>
        Add(new PetAttacksWidgetComponent(new(template, root, manager), selectionFrameOverride));

    /// <summary>
    /// The parent holds the rows and is also passed to the component, which hides it when there are
    /// no perks, but only if a placeholder is given.
    /// </summary>
    public StatusWidget AddPetPerks(TooltipPropertyViewController template, SceneObject parent, SceneObject? emptyPlaceholder = null) =>
        Add(new PetPerksWidgetComponent(new(template, parent, manager), parent, emptyPlaceholder));

    /// <summary>
    /// The component starts without the rank-up view. SetFromRankUp is a method of the component,
    /// and this call returns the widget, so a caller that needs that view has to create the
    /// component and keep a reference to it.
    /// </summary>
    public StatusWidget AddPetWorks(
        TooltipPropertyViewController template, SceneObject parent, SceneObject? selectionFrameOverride, SceneObject? emptyPlaceholder) =>
        Add(new PetWorksWidgetComponent(new(template, parent, manager), selectionFrameOverride, emptyPlaceholder));

    public StatusWidget AddFavoriteMark(SceneObject favoriteIcon, SceneObject? unfavoriteIcon = null) =>
        Add(new FavoriteMarkStatusWidgetComponent(favoriteIcon, unfavoriteIcon));

    public StatusWidget AddFavoriteMarkInteractable(PetFavoriteButtonController favoriteButton) =>
        Add(new FavoriteMarkInteractableStatusWidgetComponent(favoriteButton));

    /// <summary>
    /// The badge disappears as a whole without a rating; the overload with an image passes a null
    /// sprite instead.
    /// </summary>
    public StatusWidget AddPetRating(PetRatingController controller, TooltipProviderController? tooltipProvider = null) =>
        Add(new PetRatingStatusWidgetComponent(controller, tooltipProvider));

    /// <summary>
    /// forCard selects the rating's CardIcon in place of its Icon.
    /// </summary>
    public StatusWidget AddPetRating(Image icon, bool forCard) => Add(new PetRatingStatusIconWidgetComponent(icon, forCard));

    /// <summary>
    /// Without showBuffs the bonus is always 0, so addAmountText stays hidden once a pet is set and
    /// the text keeps its own colour.
    /// </summary>
    public StatusWidget AddPetPower(Text text, Text? addAmountText, bool showBuffs) =>
        Add(new PetPowerStatusWidgetComponent(text, addAmountText, showBuffs));

    /// <summary>
    /// An owned pet's speed is rounded to two decimals, with halves away from zero: 0.125 becomes
    /// 0.13. A preset's value is passed on unrounded.
    /// </summary>
    public StatusWidget AddChargeSpeedProperty(TooltipStatPropertyController property) => Add(new ChargeSpeedPetWidgetComponent(property));

    /// <summary>
    /// An owned pet gives one number, a range of stats a percentage: 5 and 10 show as +5%-10%, 10
    /// and 10 as +10%.
    /// </summary>
    public StatusWidget AddHealthFluctProperty(TooltipStatPropertyController property) => Add(new HealthFluctPetWidgetComponent(property));

    /// <summary>
    /// Works like the health row, with strength. Null stats count as 0 at both ends and show as
    /// +0%.
    /// </summary>
    public StatusWidget AddStrengthFluctProperty(TooltipStatPropertyController property) =>
        Add(new StrengthFluctPetWidgetComponent(property));

    /// <summary>
    /// Shows a character's own value, or the lower end of a range of stats; null stats give 0.
    /// </summary>
    public StatusWidget AddCatchResistanceProperty(TooltipStatPropertyController property) =>
        Add(new CatchResistancePetWidgetComponent(property));

    /// <summary>
    /// For a preset the daily hunger of its rank is scaled by the species' appetite perk and the
    /// fraction dropped: 150 with a perk of -0.25 gives 112.5, shown as 112. Perks given by the
    /// preset itself don't count here.
    /// </summary>
    public StatusWidget AddAppetiteProperty(TooltipStatPropertyController property) => Add(new AppetitePetWidgetComponent(property));
}
