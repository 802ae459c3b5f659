/*
 * Adds up the running tremors and applies them to the camera on its node. Start lists a tremor and
 * enables the component; OnLate disables it when UpdateCamera finds the list empty, one update
 * after the last tremor was dropped.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Joins all tremors into one motion of the camera on its node. It rests while there are none.</summary>
public sealed class FxPShaker : Component, ILate
{
    readonly List<ShakeEvent> OnlyShaker = [];

    public void Start(ShakeEvent shake)
    {
        if (shake.Info.SeqMode == ShortingCamera.SCT_None) return;       // it moves nothing
        OnlyShaker.Add(shake);
        Enabled = true;
    }

    public void OnLate() => Enabled = UpdateCamera();

    public bool UpdateCamera()
    {
        if (OnlyShaker.Count == 0) return false;
        CamMotion sum = CamMotion.zero, over = CamMotion.zero;
        // An equal priority replaces an earlier one: of two started override tremors at 255, the
        // one added later counts.
        int priority = 0;
        for (int i = 0; i < OnlyShaker.Count; i++)
        {
            var shake = OnlyShaker[i];
            var motion = shake.GetCammotion();
            if (shake.Info.SeqMode == ShortingCamera.SCT_Addative) sum += motion;
            else if (shake.Start && shake.Info.Priority >= priority) (priority, over) = (shake.Info.Priority, motion);
            // The step back keeps the tremor that slides into this place from being skipped.
            if (shake.Finish) OnlyShaker.RemoveAt(i--);
        }
        (sum + over).Apply(Node.Get<Camera>()!);
        return true;
    }
}
