/*
 * Makes the people of the hotel and keeps the pool from which guests are drawn. When enabled it
 * waits for the path matrix, then makes the waiter, the receptionist and as many guests as the
 * level asks for. Everybody is made hidden by MakePerson; staff are shown by SetUpStaff, guests
 * only when they are sent in. HideAllCus empties the hotel again without destroying anybody.
 */
using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Owns the guests and the staff of this hotel, and the queues in which guests wait.</summary>
public sealed partial class CustomerManager : SingletonOnce<CustomerManager>
{
    [Names("guest")]
    public string specialCusName = "";

    [Names("guest")]
    public List<string> specialCusNameList = [];

    [Names("guest")]
    public List<string> listCustomerName = [];

    public int cusStartIndex, cusStartLayer;
    public int mainCharStartIndex, mainCharStartLayer;
    public int receptionStartIndex, receptionStartLayer;
    public string cusPath = "", mainCharPath = "", receptionPath = "";
    public float cusScale = 1, mainCharScale = 1, receptionScale = 1;
    public float mainCharSpeed = 5, mainCharSpeedBoost = 10;
    public bool flipXRecetionist;

    /// <summary>
    /// Index of the next name for the pool; it goes back to 0 after the last one.
    /// </summary>
    int countCreatCus;

    public Node? mainChar { get; private set; }
    public Node? reception { get; private set; }

    /// <summary>All that were ever made; the hidden ones wait for the next order list.</summary>
    public List<CustomerController> listCustomer { get; } = [];

    protected override void OnEnable() => Run(CreatCorePlayer());

    IEnumerator<Wait> CreatCorePlayer()
    {
        while (PathController.Instance is not { } paths || !paths.DoneCreatMatrix()) yield return Wait.Frame;
        // Staff and guests are made only now, after the wait for the path matrix to be complete.
        CreatMainChar();
        CreatResceptionist();
        CreatPoolCustomer();
    }

    /// <summary>Makes the waiter, or another one in his place when the outfit has changed.</summary>
    void CreatMainChar()
    {
        string name = APIManager.GetMainCharName();
        // The same name means the same outfit, and nothing is done. If the new person cannot be
        // loaded, the present one stays.
        if (mainChar?.Name == name || MakePerson(name) is not { } made) return;
        var waiter = made.Get<PlayerController>()!;
        made.Scale = new(mainCharScale);
        mainChar = SetUpStaff(waiter, mainChar, mainCharStartIndex, mainCharStartLayer, mainCharPath);
    }

    void CreatResceptionist()
    {
        string name = APIManager.GetReceptionistName();
        if (reception?.Name == name || MakePerson(name) is not { } made) return;
        var receptionist = made.Get<ReceptionistController>()!;
        made.Scale = new(receptionScale);
        if (reception == null) receptionist.SetFlipXDirection(flipXRecetionist);
        reception = SetUpStaff(receptionist, reception, receptionStartIndex, receptionStartLayer, receptionPath);
    }

    Node SetUpStaff(StaffController staff, Node? old, int start, int layer, string path)
    {
        // A replacement takes over start index and layer from the old one, which therefore must
        // not be destroyed before both are read. The first of the staff gets the configured
        // values.
        var before = old?.Get<StaffController>();
        staff.startIndex = before?.startIndex ?? start;
        staff.SetUpWhenStart(layer, path);
        if (before != null) staff.SetLayerNormal(before.GetCurrentLayer());
        old?.Destroy();
        staff.Node.Active = true;
        return staff.Node;
    }

    /// <summary>Keeps as many guests ready as the level has.</summary>
    void CreatPoolCustomer()
    {
        while (!DoneCreatCus() && listCustomerName.Count > 0)
        {
            // Goes round the names: two names and five guests give the first name three times and
            // the second twice.
            if (countCreatCus >= listCustomerName.Count) countCreatCus = 0;
            // Giving up on a failed load keeps the loop from running forever when no name can be
            // loaded, as the list would not grow.
            if (MakeCustomer(listCustomerName[countCreatCus++]) is not { } customer) return;
            customer.Node.Name = "customer" + listCustomer.Count;
            listCustomer.Add(customer);
        }
    }

    /// <summary>
    /// Counts guests made outside the pool loop as well, since they are in the same list.
    /// </summary>
    public bool DoneCreatCus() => listCustomer.Count >= GamePlayManager.Instance!.currentLevelData.num_cus;

    /// <summary>
    /// Does not add the guest to listCustomer; the callers do that.
    /// </summary>
    CustomerController? MakeCustomer(string name)
    {
        if (MakePerson(name)?.Get<CustomerController>() is not { } customer) return null;
        customer.Node.Scale = new(cusScale);
        customer.startIndex = cusStartIndex;
        return customer;
    }

    /// <summary>Hidden, with everything below it made.</summary>
    Node? MakePerson(string name)
    {
        if (ResourceManager.Instance.LoadPlayer(name) is not { } person) return null;
        person.Name = name;
        // Being hidden is also what marks a guest as free for FromPool.
        person.Active = false;
        person.Parent = Node;
        return person;
    }

    /// <summary>Back to the pool, without anybody counting a departure.</summary>
    public void HideAllCus()
    {
        foreach (var customer in listCustomer)
        {
            customer.Node.Parent = Node;
            // Forced, so that CallCusGoOut is skipped and the level hears of no departure.
            customer.DestroyCus(forceDestroy: true);
            // A guest hidden in a room has scale zero, which DestroyCus does not restore; without
            // this the next guest from the pool could be invisible.
            customer.ShowCus();
        }
        // Drops all queues in one go, with no removal event; the guests' own places were already
        // reset by DestroyCus.
        dicCusOrder.Clear();
    }
}
