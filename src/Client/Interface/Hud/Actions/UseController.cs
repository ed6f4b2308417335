using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The use button. It shows what a press will do and tells the use behaviours each frame whether it is held.</summary>
public sealed class UseController : BattleHudPart, IPointerDownHandler, IPointerUpHandler
{
    private const float PressedScale = 0.9f;

    [Authored] private UseContainer _useContainer;
    [Authored] private Text _caption;

    private bool _pressed;
    private bool _lastPressed;
    private bool _isActive;

    public UseContainer UseContainer => _useContainer;

    /// <summary>The player holds it.</summary>
    public bool IsPressed => _pressed;

    private PlayerUseBehaviors UseBehaviors => Battle.PlayerController.UseBehaviors;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited)
            return;
        if (_pressed != _lastPressed)
            Manager.SoundManager.PlayClickSound();
        SetPressed(_isActive);
    }

    public void OnPointerUp(PointerEvent pointer) => SetDefaultState();

    public void SetDefaultState() => SetPressed(false);

    /// <summary>Whether there is something to use.</summary>
    public void SetActive(bool active)
    {
        if (_isActive == active)
            return;
        _isActive = active;
        Animate();
    }

    public void CallUpdate()
    {
        if (!IsInited)
            return;
        UseBehaviors.Update(Targets.UseTarget, _pressed, out var singleTapProcessed);
        _pressed &= !singleTapProcessed;
    }

    protected override void OnInit()
    {
        Listen(UseBehaviors, nameof(PlayerUseBehaviors.OnIsLockedChanged), (bool locked) => _useContainer.LockedState.SetActive(locked));
        Listen(UseBehaviors, nameof(PlayerUseBehaviors.OnCurrentTargetChanged), SetupButton);
        SetupButton(null);
    }

    protected override void OnEnable()
    {
        SetDefaultState();
        Animate();
    }

    protected override void OnDisable() => SetDefaultState();

    private void SetPressed(bool pressed)
    {
        _pressed = _lastPressed = pressed;
        _useContainer.RootTransform.LocalScale = new Vector3(pressed ? PressedScale : 1);
    }

    private void Animate()
    {
        // Both may be asked for in one frame, as after a talk: the last one counts.
        _useContainer.Animator.Stop();
        _useContainer.Animator.SetTrigger(_isActive ? "Show" : "Hide");
    }

    private void SetupButton(IUseTargetController? target)
    {
        SetActive(target is not null);
        _useContainer.IconSprite.Sprite = SpriteOf(OwnIconOf(target)) ?? _useContainer.GetSprite(KindOf(target));
        _caption.Term = VerbOf(target);
    }

    private static string VerbOf(IUseTargetController? target) => target switch
    {
        BuildingController { IsFriendly: true, Building.IsBroken: true } => "ui_hud_mend",
        BuildingController { IsFriendly: false } => "ui_hud_use",
        LocationResourceController { ResourceModel.Description.ToolTag.Length: > 0 } => "ui_hud_gather",
        LocationResourceController or GameCharacterController { Model.IsDead: true } => "ui_hud_take",
        // After a greeting the stall only sells.
        { ControllerTag: "shop_v2_kiosk" } => "ui_buy_button",
        GameCharacterController { ControllerTag: not "defend" } => "ui_hud_talk",
        { ControllerTag: "route" or "teleport" or "spirit_cave_entrance" or "personal_tent" } => "ui_hud_go",
        {
            ControllerTag: "loot" or "locked_chest" or "chest" or "barn" or "workbench" or "incubator" or "nexus" or "collection" or "pet_building"
                or "murvel_house" or "merger" or "petodex" or "postbox" or "dovecote" or "wagon" or "quest_board" or "reward_building"
        } => "ui_hud_open",
        _ => "ui_hud_use",
    };

    /// <summary>The picture that the target's design names, or else the tool that it takes.</summary>
    private string? OwnIconOf(IUseTargetController? target) => target switch
    {
        LocationResourceController { ResourceModel: { Description: { UseIcon: "", ToolTag.Length: > 0 } } resource } =>
            (resource.FindTagTool(Hero, out _, out var tool) ? tool.GetDescription() : resource.FindToolDescription())?.Sprite,
        LocationResourceController resource => resource.ResourceModel.Description.UseIcon,
        LocationDragboxController { DragboxModel.Description: { } box } => HeroController.HasDragbox ? box.PutIcon : box.UseIcon,
        IUseTargetBehaviorDesignerConsumer scripted when target.ControllerTag == "behavior_designer" => scripted.UseSpritePath,
        BuildingController { ControllerTag: "repair" or "wall" or "chest", IsFriendly: false, Building: { IsBroken: false } building } =>
            building.Description.View.DestructToolIcon,
        // Nobody pays for a quest.
        GameCharacterController { ControllerTag: "quest_pool" } => "icon/talk",
        _ => null,
    };

    private UseSprites KindOf(IUseTargetController? target) => target?.ControllerTag switch
    {
        "trader" or "canyon_challenge_shaman" or "rings_jeweler" or "amulets_jeweler" or "quest_pool" or "finish_quest"
            or "shop_v2_kiosk" => UseSprites.TraderSprite,
        "pet_building" or "quest_board" or "route" or "workbench" or "spirit_cave_hub_altar" or "merger" or "spirit_cave_altar"
            or "pet_console" or "postbox" or "collection" or "nexus" or "incubator" or "teleport" or "spirit_cave_entrance"
            or "canyon_challenge_altar" or "repair" or "wall" => UseSprites.WorkbenchSprite,
        "summoning_stone" or "defend" => UseSprites.DefendSprite,
        "conversation" => UseSprites.ConversationSprite,
        "ai_chat" when !Player.AIChat.IsRequestLimit() => UseSprites.ConversationSprite,
        "chest" or "decoration" when target is BuildingController { IsFriendly: true, Building.IsBroken: true } =>
            UseSprites.WorkbenchSprite,
        "barn" or "loot" or "chest" => UseSprites.LootSprite,
        "character" when target is GameCharacterController { Model.IsDead: true } => UseSprites.LootSprite,
        "parkour" when target is ParkourController parkour => parkour.UseButtonType,
        "behavior_designer" when target is IUseTargetBehaviorDesignerConsumer scripted => (UseSprites)scripted.UseSprite,
        _ => UseSprites.DefaultSprite,
    };
}
