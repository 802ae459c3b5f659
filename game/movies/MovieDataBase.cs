namespace Orvelund.Game;

public enum EMovieType { None, RoleMove, Dialog }

/// <summary>One row of a movie.</summary>
public abstract partial class MovieDataBase
{
    protected RecordMovie mRecordMovie = null!;
    protected bool mIsPlaying;

    public virtual void InitMovieClip(RecordMovie record) => mRecordMovie = record;
    public virtual void StartClip() => mIsPlaying = true;
    public virtual void EndClip() => mIsPlaying = false;
    /// <summary>True when it is over.</summary>
    public abstract bool UpdateClip();
}
