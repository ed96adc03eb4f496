/*
 * Brings guests into the hotel. CreateCus draws orders from the level, takes a hidden guest from
 * the pool or makes one, and starts the guest on the first step with SetUpCus. CreateCusTut does
 * the same for a tutorial, which can also fix the room, the status and the queue beforehand. The
 * kind of guest, the room and the status have to be set before SetUpCus, because it begins the
 * first step immediately.
 */
namespace GamePlay;

// Guests arrive: with orders drawn from the level, or as a tutorial wants them.
public sealed partial class CustomerManager
{
    public void CreateCus(CusCreatInfor infor)
    {
        var level = GamePlayManager.Instance!;
        var orders = level.GenerateFoodOrder(out bool justSleep, infor, out int template);
        if (orders.Count == 0)
        {
            Log.Error("create cus fail because null order");
            return;
        }
        var first = GamePlayConfig.Instance!.GetFoodInforByNameCode(orders[0]);
        if (first == null) Log.Error("food infor null in creat cus");
        // Counts only guests who have arrived, since they join a queue at the end of their walk.
        // Stopping here leaves the order in the level, as it is removed further down.
        if (first is { addCusToDic: not "", listIdPostion.Count: > 0 } && GetNumCusInDic(first.addCusToDic) >= first.listIdPostion.Count)
        {
            Log.Info("the queue is full, no further customer is made");
            return;
        }
        // The pool is asked for ordinary guests only; a special one is newly made.
        if ((infor.isSpecial ? NewSpecial() : FromPool() ?? NewOrdinary()) is not { } customer) return;

        if (infor.isSpecial)
        {
            customer.SetCusSpecial();
            if (infor.isRemoveFoodFromDB) level.RemoveSprcialOrderIndex(template);
            GamePlayManager.countCusSpecial++;
        }
        else if (infor.isRemoveFoodFromDB) level.RemoveOrderIndex(template);
        if (infor.isCountCusChange) level.HandleCusChange();

        customer.SetUpWhenStart(cusStartLayer, cusPath);
        customer.Node.Active = true;
        if (first is { startUpWithMover: true }) customer.SetUpCusWithMover();
        customer.SetUpCus(orders);
        // Has to follow SetUpCus, which resets the flag to false.
        customer.cusJustSleep = justSleep;
        if (infor.isCountCusChange) customer.CheckRandomCandy();
    }

    /// <summary>A tutorial's guest uses up no order of the level.</summary>
    public void CreateCusTut(CusStartInfor infor, int indexFood, bool isSpecialCus)
    {
        var level = GamePlayManager.Instance!;
        var orders = level.GenerateFoodOrderTut(out bool justSleep, indexFood);
        // Nothing is made when the pool has no hidden guest left; the tutorial then gets none.
        if ((isSpecialCus ? AddNew(specialCusName) : FromPool()) is not { } customer) return;

        if (infor.startIndex != -1) customer.startIndex = infor.startIndex;
        customer.SetUpWhenStart(cusStartLayer, cusPath);
        if (infor.roomInfor.roomPositionId != -1)
        {
            customer.roomInfor = infor.roomInfor;
            // Marks the guest as already inside, so that LeaveRoom later shows the guest again and
            // leaves the room dirty.
            customer.isInRoom = true;
            customer.HideCus();
        }
        if (infor.status != CharacterStatus.None) customer.status = infor.status;
        if (infor.addCusToDic != "") AddCustomerToDicOrder(infor.addCusToDic, customer);
        customer.Node.Active = true;
        if (isSpecialCus) customer.SetCusSpecial();
        if (!isSpecialCus || GamePlayConfig.Instance!.CountsSpecialCus) level.HandleCusChange();
        if (orders.Count > 0 && GamePlayConfig.Instance!.GetFoodInforByNameCode(orders[0]) is { startUpWithMover: true })
            customer.SetUpCusWithMover();
        customer.SetUpCus(orders);
        customer.cusJustSleep = justSleep;
    }

    CustomerController? FromPool()
    {
        // A hidden node means a free guest, so whoever is given out must be made active before the
        // next search.
        if (listCustomer.Find(c => !c.Node.Active) is not { } customer) return null;
        customer.startIndex = cusStartIndex;
        return customer;
    }

    CustomerController? NewOrdinary() => AddNew(listCustomerName[Stage.Random.Next(listCustomerName.Count)]);

    CustomerController? NewSpecial()
    {
        int count = GamePlayManager.countCusSpecial;
        // Names are used in turn: with three of them, counts 0, 1 and 2 take one each, and from 3
        // on the first is used.
        return AddNew(specialCusNameList.Count == 0 ? specialCusName : specialCusNameList[count < specialCusNameList.Count ? count : 0]);
    }

    CustomerController? AddNew(string name)
    {
        var customer = MakeCustomer(name);
        // Joins the common list, so once hidden again this guest can be given out by FromPool.
        if (customer != null) listCustomer.Add(customer);
        return customer;
    }
}
