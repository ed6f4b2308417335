using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A sign over a character that has a template of its own. It comes from the object cache.</summary>
public class CharacterMarkerCustomIconController : PoolItemController
{
    /// <summary>All of them show the marker's picture, if it has one.</summary>
    [Authored] private Image[] _images = [];

    public void Show(GameManager manager, string sprite, CharacterModel character)
    {
        InnerInit(manager);
        if (sprite.Length > 0)
            Array.ForEach(_images, image => image.SetSprite(sprite));
        if (manager.World is { } world)
            Bind(character, world);
    }

    /// <summary>Seconds that it needs to say farewell.</summary>
    public virtual float GetHideDuration() => 0;

    public virtual void PlayHide()
    {
    }

    protected virtual void Bind(CharacterModel character, World world)
    {
    }
}
