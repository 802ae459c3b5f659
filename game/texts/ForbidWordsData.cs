namespace Orvelund.Game;

/// <summary>Words that no name may hold.</summary>
public sealed class ForbidWordsData
{
    string[] mForbidWordList = [];                         // the longest first, so that a short word inside a long one doesn't spoil it

    public void LoadFromTextData(string text) =>
        mForbidWordList = [.. text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).OrderByDescending(word => word.Length)];

    public string ModifyForbidString(string text)
    {
        foreach (var word in mForbidWordList) text = text.Replace(word, new('*', word.Length), StringComparison.Ordinal);
        return text;
    }
}
