using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Places;

namespace Murvel.Client.Core;

/// <summary>What windows and other common code ask of whichever scene is current.</summary>
public interface ISceneController
{
    /// <summary>The scene stands; the loading screen is still up.</summary>
    event Action? OnInited;

    IUiController UiController { get; }

    /// <summary>None where nobody has a body.</summary>
    CharacterGenerator? CharacterGenerator { get; }

    CharacterModelView CharacterModelView { get; }

    SunLightSystem SunLightSystem { get; }

    ChatManager ChatManager { get; }

    /// <summary>The world need not be drawn while a window covers all of it.</summary>
    void Enable3dRender(bool enable);

    /// <summary>May return before the scene stands.</summary>
    void Init(GameManager manager);

    void Dispose();
}
