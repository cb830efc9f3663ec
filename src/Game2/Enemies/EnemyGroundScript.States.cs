/*
 * Runs one step of the enemy's current state and holds the methods that enter the states of
 * standing, arriving and digging. StepState switches on Etat; a state steers by changing Speed,
 * Gravity and ExtraRotation or the position handed in by reference, and leaves by calling one of
 * the choisi_etat methods. Standing still is the hub: landing, recovering from a hit and coming
 * out of the ground lead back to it through Settle. The first idle of a kind not yet known may
 * also start the camera shot that presents it.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// What it does in each state.
public sealed partial class EnemyGroundScript
{
    /// <returns>False: it has left play.</returns>
    private bool StepState(ref Vector3 p, float dt)
    {
        // A called method may change Etat in the middle of a case, so code after such a call must
        // not assume that the state is still the same.
        switch (Etat)
        {
            case StateEnemy.ETAT_static:
                managePresence(dt);
                // With the default RangeAttackFar of 100, a robot more than 200 away makes the
                // present place worthless; the next LookForPlace picks another.
                if (DistanceToHero > 2 * RangeAttackFar) TargetValidCpt = 0;
                ExtraRotation = Quaternion.Identity;
                // The flag can only fall here. It drops when the camera's jump ends, and movement
                // resumes.
                TheOnePresented &= GameController.TheCameraScript.JumpInProgress;
                // Within 30 of its place it brakes to rest. Farther off manage_deplacement takes
                // over, which may leave this state in the same step.
                if (TheOnePresented || DistanceDestination <= 30) Speed = Maths.Ease(Speed, Vector3.Zero, 3 * dt);
                else manage_deplacement(p, SpeedWalk, dt);
                Hover(ref p, 50, dt);
                break;
            case StateEnemy.ETAT_marche_avant or StateEnemy.ETAT_marche_arriere:
                Walk(ref p, SpeedWalk, dt);
                break;
            case StateEnemy.ETAT_decalage_gauche or StateEnemy.ETAT_decalage_droit:
                Walk(ref p, SpeedDecal, dt);
                break;
            case StateEnemy.ETAT_course_avant:
                managePresence(dt);
                Walk(ref p, 0.75f * SpeedRun, dt);
                // Walk may just have ended the run by attacking, stopping or digging; then no
                // footstep is due.
                if (Etat == StateEnemy.ETAT_course_avant) SoundSteps(p, dt);
                break;
            case StateEnemy.ETAT_ejecte_arrive:
                Touchable = false;
                Straighten(2 * dt);
                Glide(dt);
                if (HasLanded) Settle();
                break;
            case StateEnemy.ETAT_disapear_to_undeground:
                Sink(ref p, dt);
                break;
            case StateEnemy.ETAT_appear_from_undeground:
                Rise(ref p, dt);
                break;
            case StateEnemy.ETAT_impact:
                Straighten(3 * dt);
                Slow(dt);
                StateTime += dt;
                if (StateTime > 1) Settle();
                break;
            case StateEnemy.ETAT_ejecte:
                Tumble(dt);
                break;
            case StateEnemy.ETAT_ejecte_flamme:
                Burn(p, dt);
                Tumble(dt);
                break;
            case StateEnemy.ETAT_ejecte_flamme_bike:
                Burn(p, dt);
                FlyOff(ref p, dt);
                break;
            // The one state whose result is passed on, so it alone can take the enemy out of play.
            case StateEnemy.ETAT_dead1:
                return Fade(p, dt);
            // What has no case of its own, the attacks among them, goes to StepAttack.
            default:
                StepAttack(ref p, dt);
                break;
        }
        return true;
    }

    /// <summary>
    /// Gravity is a vertical speed, positive upwards. Testing it keeps a body that has just been
    /// thrown, and whose feet still count as on the ground, from landing at once.
    /// </summary>
    private bool HasLanded => Gravity <= 0 && FeetOnGround;

    private void Slow(float dt) => Speed = Maths.Ease(Speed, Vector3.Zero, 2 * dt);

    /// <summary>The air brakes it less than the ground.</summary>
    private void Glide(float dt) => Speed = Maths.Ease(Speed, Vector3.Zero, FeetOnGround ? 2 * dt : dt);

    /// <summary>
    /// Undoes the tilt or spin laid over the body; CurrentOrientation, the direction it faces, is
    /// not touched.
    /// </summary>
    private void Straighten(float rate) => ExtraRotation = Maths.Blend(ExtraRotation, Quaternion.Identity, rate);

    /// <summary>Back to idling, with a new place to look for.</summary>
    private void Settle()
    {
        choisi_etat_static(0.5f);
        TargetValidCpt = 0;
    }

    /// <summary>
    /// Does nothing on foot. In flight it draws the body towards the given height over the ground
    /// and clears the fall that Move adds at each step.
    /// </summary>
    private void Hover(ref Vector3 p, float height, float dt)
    {
        if (!IsFlyingNow) return;
        p.Y = Maths.Ease(p.Y, BaseY + height, dt);
        Gravity = 0;
    }

    /// <summary>
    /// Hover comes last because manage_deplacement may end in choisi_etat_static, which can change
    /// IsFlyingNow.
    /// </summary>
    private void Walk(ref Vector3 p, float speed, float dt)
    {
        managePresence(dt);
        ExtraRotation = Quaternion.Identity;
        manage_deplacement(p, speed, dt);
        Hover(ref p, 50, dt);
    }

    private void SoundSteps(Vector3 p, float dt)
    {
        if (kind.SoundRunValue < 0 || IsFlyingNow || GameController.Heros_Energy < 1) return;
        CptSoundRun += dt;
        if (CptSoundRun < kind.SoundRunValue) return;
        // Subtracting keeps the remainder, so the rhythm does not drift: with 0.5 between thuds, a
        // count of 0.52 carries 0.02 over.
        CptSoundRun -= kind.SoundRunValue;
        Thud(p, 0.7f);
    }

    /// <summary>
    /// v is the fade time into the idle clip. An unknown kind on the ground tries its presentation
    /// first and does not take off in that call, even if no view was free.
    /// </summary>
    public void choisi_etat_static(float v)
    {
        Cpt = 0;
        Etat = StateEnemy.ETAT_static;
        TheOnePresented = false;
        if (FeetOnGround && !IsKnown)
        {
            Present();
        }
        else if (CanFly && Dice.Next() >= 0.5f)
        {
            AnimeCrossFadeDifferent(kind.Gait.ANIME_flying!, 0.5f);
            IsFlyingNow = true;
            return;
        }
        // Reads IsFlyingNow before the next line clears it: coming down from flight fades for 1
        // into the plain idle, otherwise SomeIdle is used with v.
        if (!TheOnePresented) AnimeCrossFadeDifferent(IsFlyingNow ? kind.Gait.ANIME_static : SomeIdle, IsFlyingNow ? 1 : v);
        IsFlyingNow = false;
    }

    /// <summary>
    /// The first of its kind is shown with its name, from the front or as near to it as the view is free. With no free view
    /// it is shown when it next stands still.
    /// </summary>
    private void Present()
    {
        foreach (float side in PresentedFrom)
        {
            // The side angle is applied before the body's own rotation, so it counts from the
            // enemy's front. With a Distance of 112, side 0 is 112 ahead, and 35 is about 92 ahead
            // and 64 aside.
            var from = Object.Position
                + Vector3.Transform(new Vector3(0, 0, kind.View.Distance), Object.Rotation * Maths.AngleAxis(side, Vector3.UnitY));
            if (!IsViewFree(from)) continue;
            var to = Object.Position;
            // Both heights are taken from the ground, so the View heights count from there and not
            // from the model's origin.
            if (GameController.TheTerrainScript is { } terrain) (from.Y, to.Y) = (terrain.GetBaseY(from), terrain.GetBaseY(to));
            TheOnePresented = GameController.TheCameraScript.SetCameraJumper(
                from + new Vector3(0, kind.View.PresentationPosY, 0), to + new Vector3(0, kind.View.PresentationLookY, 0), PresentationSpr,
                null, 0, 36);
            // A refused shot ends the search without trying further sides, and the caller plays an
            // ordinary idle.
            if (!TheOnePresented) return;
            Speed = Vector3.Zero;
            // Time hardly passes in the shot: a fade would never end.
            anime.Play(kind.Gait.ANIME_static);
            LastAnimationName = kind.Gait.ANIME_static;
            return;
        }
    }

    /// <summary>The camera would stand on the course and in no blast, and neither the robot nor another enemy between the two.</summary>
    private bool IsViewFree(Vector3 from)
    {
        // The test may move the point it is given, so it gets a copy.
        var inside = from;
        if (pm.CollidePathInfoSimpleGROUND(pathData, ref inside, 0.9f) != LevelPathManager.CollidingPlane.None) return false;
        if (IsInView(GameController.TheHeros!, from) || GameController.IsBlastNear(from, 2 * kind.View.Distance)) return false;
        foreach (var other in GameController.PoolEnemy)
        {
            if (other is { ActiveSelf: true } && other != Object && IsInView(other, from)) return false;
        }
        return true;
    }

    /// <summary>
    /// Takes the point nearest to the body on the line from the camera, at most 0.7 of the way to
    /// this enemy, and compares the gap with Room. With a view of 112, a body 56 ahead and 20 aside
    /// is 20 off and blocks; one 112 ahead and 20 aside is measured from 78.4, about 39 away, and
    /// does not.
    /// </summary>
    private bool IsInView(SceneObject body, Vector3 from)
    {
        const float Room = 35;
        var view = Flat(Object.Position - from);
        var place = Flat(body.Position - from);
        // An enemy that stands beside this one may be seen with it.
        float along = Math.Clamp(Vector3.Dot(place, view) / view.LengthSquared(), 0, 0.7f);
        return Vector3.Distance(place, along * view) < Room;
    }

    public void choisi_etat_ejecte_arrive()
    {
        Begin(StateEnemy.ETAT_ejecte_arrive);
        Gravity = 0;
        Speed = Vector3.Zero;
        AnimeCrossFade(kind.Acts.ANIME_ejecte, 0.1f);
    }

    /// <summary>
    /// Clears StateTime along with Cpt. Go and choisi_etat_static leave StateTime alone, so a timed
    /// state has to be entered through here or reset it itself.
    /// </summary>
    private void Begin(StateEnemy state)
    {
        Etat = state;
        Cpt = 0;
        StateTime = 0;
    }

    // ---------- below the ground ----------

    public void choisi_etat_disapear_undeground() => Dig(StateEnemy.ETAT_disapear_to_undeground);

    public void choisi_etat_appear_from_undeground() => Dig(StateEnemy.ETAT_appear_from_undeground);

    private void Dig(StateEnemy state)
    {
        // A repeated request to sink is ignored, otherwise StateTime would start again and the
        // descent would not end.
        if (Etat == state && state == StateEnemy.ETAT_disapear_to_undeground) return;
        Begin(state);
        Speed.X = Speed.Z = 0;
        FeetOnGround = false;
        AnimeCrossFadeDifferent(kind.Gait.ANIME_static, 0.5f);
    }

    /// <summary>
    /// StateTime grows by 2 * dt, so the limit of 3 comes after 1.5 seconds, when the height aimed
    /// at is 30 below the ground. The body then moves to its new place at that same depth.
    /// </summary>
    private void Sink(ref Vector3 p, float dt)
    {
        Touchable = false;
        ExtraRotation = Quaternion.Normalize(ExtraRotation * Maths.Euler(0, 72 * dt, 0));
        StepBelow(p, dt);
        p.Y = Maths.Ease(p.Y, BaseY - 10 * StateTime, 4 * dt);
        if (StateTime <= 3) return;
        choose_new_destination();
        calcul_destination();
        p = Destination - new Vector3(0, 30, 0);
        // Rise measures from BaseY, which must already belong to the new place.
        BaseY = Destination.Y;
        choisi_etat_appear_from_undeground();
    }

    /// <summary>
    /// Lasts 2 seconds. The height aimed at climbs from 30 below StandHeight, reaches it at
    /// StateTime 3 and ends 10 above, as the eased body trails behind.
    /// </summary>
    private void Rise(ref Vector3 p, float dt)
    {
        Straighten(2 * dt);
        StepBelow(p, dt);
        p.Y = Maths.Ease(p.Y, BaseY + StandHeight - 30 + 10 * StateTime, 4 * dt);
        if (StateTime <= 4) return;
        // Has to precede Settle, since choisi_etat_static presents a new kind only with its feet
        // on the ground.
        FeetOnGround = true;
        Settle();
    }

    private void StepBelow(Vector3 p, float dt)
    {
        Slow(dt);
        StateTime += 2 * dt;
        Gravity = 0;
        FeetOnGround = false;
        if (GameController.VblCounter_Display % 8 == 0) StirGround(p);
    }

    private void StirGround(Vector3 p)
    {
        GameController.TheCameraScript.SetCameraChoc3D(p, (1 + 2 * Dice.Next()) / 2, 1);
        if (IsOdds(0.7f)) GameController.PlayExtra3D(p, GameController.GCO.SOUND_explo, 1, 0.3f + 0.2f * Dice.Next());
        // A level without Soil colours gets the shaking and the sound but no smoke.
        if (Tarvik2Levels.Current?.Soil is not var (start, end)) return;
        float scale = 0.1f + 0.2f * Dice.Next();
        // BaseY and not p.Y: the body is below, the smoke belongs on the surface.
        var at = new Vector3(p.X + Dice.Range(-10, 10), BaseY, p.Z + Dice.Range(-10, 10));
        GameController.myStructManager.insert_smoke_color(at, scale, scale, new Vector3(0, 20, 0), 0, EffectList.Shining, start, end);
    }
}
