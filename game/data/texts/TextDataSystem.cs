using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's data that is no table: what drop boxes hold, names, words that nobody may use.</summary>
public sealed class TextDataSystem : GameSystemBase
{
    public static TextDataSystem Instance => App.Current.Single<TextDataSystem>();

    /// <summary>What a drop box can hold; nothing when no box has this number.</summary>
    public stDropInfo? GetDropData(uint boxId) => null;
    public IEnumerator<Wait> LoadAllTextData() { yield break; }

    /// <summary>The rooms of an exploration map as text; empty when there is no such file.</summary>
    public IEnumerator<Wait> _LoadSceneConfig(string fileName, Action<string, string>? handler) { yield break; }
    public static string CheckForbidWord(string text) => text;
    public string GetUseRandomName() => "";
}
