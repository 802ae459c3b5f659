/*
 * Casts the record's number to the enum unchecked, so unnamed values pass.
 */
namespace Orvelund.Game;

partial class MovieDataBase
{
    public EMovieType MovieType => (EMovieType)mRecordMovie.MovieType;
}
