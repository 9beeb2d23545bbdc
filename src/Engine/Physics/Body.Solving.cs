using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>Its part in the solver.</summary>
public sealed partial class Body
{
    private RigidBody? rigid;
    private Vector3 middle;
    private int poseWritten;
    private bool formsStale;

    protected internal override void Enabled()
    {
        if (!isKinematic)
        {
            SetFree(true);
        }
    }

    protected internal override void Disabled() => SetFree(false);

    internal void FormsChanged() => formsStale = true;

    /// <summary>Takes up what the game did to the object since the last step.</summary>
    internal void BeforeStep()
    {
        MakeReady();
        if (poseWritten != Object.PoseVersion)
        {
            poseWritten = Object.PoseVersion;
            rigid!.Position = MassCentre;
            rigid.Orientation = Object.Rotation.ToSolver();
            Wake();
        }

        rigid!.LimitSpin();
    }

    internal void AfterStep()
    {
        if (rigid == null || (!rigid.IsActive && poseWritten == Object.PoseVersion))
        {
            return;
        }

        Quaternion turn = rigid.Orientation.FromSolver();
        Object.SetPose((Vector3)rigid.Position - Vector3.Transform(middle, turn), turn);
        poseWritten = Object.PoseVersion;
    }

    private void SetFree(bool free)
    {
        SolidWorld solids = Physics.State.Solids;
        foreach (Collider collider in Object.GetAllBelow<Collider>())
        {
            solids.Moved(collider);
        }

        if (free)
        {
            solids.Add(this);
            formsStale = true;
            return;
        }

        solids.Remove(this);
        if (rigid != null)
        {
            (velocity, angularVelocity) = (default, default);
            solids.Stir();
            solids.World.Remove(rigid);
            rigid = null;
        }
    }

    private bool Wake()
    {
        if (!MakeReady())
        {
            return false;
        }

        Physics.State.Solids.Stir();
        rigid!.SetActivationState(true);
        return true;
    }

    /// <summary>False for a body that cannot be pushed: switched off, or kinematic.</summary>
    private bool MakeReady()
    {
        if (isKinematic || !IsWorking)
        {
            return false;
        }

        if (rigid == null)
        {
            rigid = Physics.State.Solids.World.CreateRigidBody();
            rigid.BeginCollide += Physics.State.Solids.NoteStrike;
            rigid.EnableSpeculativeContacts = true;
            rigid.Velocity = velocity;
            rigid.AngularVelocity = angularVelocity;
            formsStale = true;
        }

        if (formsStale)
        {
            TakeForms();
        }

        return true;
    }

    private void TakeForms()
    {
        formsStale = false;
        Physics.State.Solids.Stir();
        (Vector3 speed, Vector3 spin) = (rigid!.Velocity, rigid.AngularVelocity);
        var colliders = new List<Collider>();
        foreach (Collider collider in Object.GetAllBelow<Collider>())
        {
            if (collider is { IsWorking: true, IsTrigger: false } && collider.Body == this)
            {
                collider.Carrier = this;
                colliders.Add(collider);
            }
        }

        Quaternion back = Quaternion.Conjugate(Object.Rotation);
        var forms = new RoundedBox[colliders.Count];
        for (int i = 0; i < forms.Length; i++)
        {
            RoundedBox form = colliders[i].Form;
            forms[i] = new RoundedBox(Vector3.Transform(form.Centre - Object.Position, back), back * form.Turn, form.Half, form.Round);
        }

        middle = MassSpread.Middle(forms);
        rigid.ClearShapes(MassInertiaUpdateMode.Preserve);
        for (int i = 0; i < forms.Length; i++)
        {
            forms[i] = new RoundedBox(forms[i].Centre - middle, forms[i].Turn, forms[i].Half, forms[i].Round);
            rigid.AddShape(new SolidShape(forms[i], colliders[i]), MassInertiaUpdateMode.Preserve);
        }

        MassSpread.Apply(rigid, forms, mass);
        rigid.Position = MassCentre;
        rigid.Orientation = Object.Rotation.ToSolver();
        rigid.Velocity = speed;
        rigid.AngularVelocity = spin;
        poseWritten = Object.PoseVersion;
        Tune();
    }

    private void Tune()
    {
        if (rigid != null)
        {
            Physics.State.Solids.Stir();
            rigid.AffectedByGravity = useGravity;
            rigid.Restitution = bounce;
            rigid.Friction = friction;
            rigid.Damping = (MathF.Min(drag * Clock.FixedDelta, 1f), MathF.Min(angularDrag * Clock.FixedDelta, 1f));
        }
    }
}
